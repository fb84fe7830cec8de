using Zentrik.HyperCasual;

namespace Game;

/// <summary>
/// Billboards inside levels: whether they are shown, when they can be tapped, and which of the publisher's games they show if there is
/// no advertiser.
/// </summary>
public sealed class GadsmeBinding : BehaviourSingleton<GadsmeBinding>
{
    public const string GadsmeLayerName = "Billboard";

    private const string Campaign = "gadsme_billboard";

    /// <summary>The publisher's other games, in the order set by a remote value. Read once per process.</summary>
    private static readonly List<DisplayAppEnumType> remoteCrossPromoOrder = [];

    /// <summary>
    /// Games that still have to be promoted before any game is promoted again. A reload of the scene does not change the list.
    /// </summary>
    private static readonly List<DisplayAppEnumType> crossPromoPool = [];

    /// <summary>Whether billboards can be tapped during a run, if remote values do not set it.</summary>
    public bool forceClicableOnGameplay;

    /// <summary>Camera that shows the billboards during a run. If none is set, the main camera is used.</summary>
    public Camera? gadsmeCamera;

    /// <summary>Camera that shows the billboards after a run.</summary>
    public Camera? gadsmeCameraUI;

    public List<DisplayAppEnumType> crossPromoOrder = [];

    private GadsmePointerBlockHelper? gadsmePointerBlock;
    private bool? interactionsState;
    private bool touchBlockedState;

    public delegate void Initialized(bool isGadsmeEnabled, bool useOnlyCP, bool forceClicable);

    /// <summary>Raised whenever the remote values for billboards have been read.</summary>
    public static event Initialized? IsInitializedEvent;

    public static int GadsmeLayer { get; } = Layers.Index(GadsmeLayerName);

    /// <summary>Whether the remote values for billboards have been read at least once.</summary>
    public bool IsInitialized { get; private set; }

    public bool IsGadsmeEnabled { get; private set; }

    /// <summary>Whether billboards show only the publisher's games and no advertisers.</summary>
    public bool UseOnlyCP { get; private set; }

    /// <summary>Whether billboards can be tapped during a run too.</summary>
    public bool ForceClicable { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (gadsmeCamera == null)
            gadsmeCamera = Camera.Main;
        if (gadsmeCameraUI == null && Search.All<Canvas>() is { Count: > 1 } canvases)
            gadsmeCameraUI = canvases.Find(static canvas => canvas.WorldCamera != null)?.WorldCamera;
        GadsmePointerBlockHelper.IsPointerBlockEvent += SetCustomBlock;
        gadsmePointerBlock = Get<GadsmePointerBlockHelper>() ?? Object.Add<GadsmePointerBlockHelper>();
        gadsmePointerBlock.Enable(true);
    }

    protected override IEnumerator? FirstFrameRoutine()
    {
        var wasRunning = BillboardNetwork.IsInitialized;
        if (!wasRunning)
            BillboardNetwork.Initialize();
        BillboardNetwork.SetTouchHandling(wasRunning);
        SetGadsmeCamera(gadsmeCamera);
        yield return null;
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
        QvPluginsBinding.WhenReady(ReadRemoteValues);
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= ReadRemoteValues;
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        GadsmePointerBlockHelper.IsPointerBlockEvent -= SetCustomBlock;
    }

    /// <summary>Sets whether billboards can be tapped.</summary>
    public void SetInteractions(bool state, bool fromGameplay)
    {
        state |= ForceClicable && fromGameplay;
        if (interactionsState == state)
            return;
        interactionsState = state;
        gadsmePointerBlock.OrNone()?.Enable(state);
        BillboardNetwork.SetTouchHandling(state && !touchBlockedState);
    }

    public void SwitchCameraToUI() => SetGadsmeCamera(gadsmeCameraUI);

    public void SetGadsmeCamera(Camera? camera)
    {
        if (camera == null)
            return;
        gadsmeCamera = camera;
        gadsmePointerBlock.OrNone()?.gadsmeCamera = camera.Orthographic ? null : camera;
        BillboardNetwork.SetCamera(camera);
    }

    public void CrossPromoClicked(DisplayAppEnumType app)
    {
        if (interactionsState == true && app != DisplayAppEnumType.NONE && !touchBlockedState)
            DisplayAppController.DisplayAppPage(app, Campaign);
    }

    /// <summary>
    /// Returns a random game to promote, or null if there is none. No game is repeated before all others have been returned.
    /// </summary>
    public DisplayAppCrossPromoInfo? GetCrossPromoInfo()
    {
        if (crossPromoOrder.Count == 0)
            return null;
        if (crossPromoPool.Count == 0)
            crossPromoPool.AddRange(crossPromoOrder);
        var index = Chance.Range(0, crossPromoPool.Count);
        var app = crossPromoPool[index];
        crossPromoPool.RemoveAt(index);
        return DisplayAppCrossPromoConfig.Instance.GetAppSettingsInfo(app);
    }

    private void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects)
    {
        if (IsInitialized && QvPluginsBinding.IsReady)
            ReadRemoteValues();
    }

    private void ReadRemoteValues()
    {
        IsInitialized = true;
        IsGadsmeEnabled = RemoteValue.GetParameter("GADSME_ENABLED", true) && !QvPluginsBinding.isInReview;
        UseOnlyCP = RemoteValue.GetParameter("GADSME_USE_ONLY_CP", false);
        ForceClicable = RemoteValue.GetParameter("GADSME_FORCE_CLICABLE_ON_GAMEPLAY", forceClicableOnGameplay);
        SetInteractions(IsGadsmeEnabled, false);
        if (IsGadsmeEnabled)
            OrderCrossPromo();
        IsInitializedEvent?.Invoke(IsGadsmeEnabled, UseOnlyCP, ForceClicable);
    }

    private void OrderCrossPromo()
    {
        if (remoteCrossPromoOrder.Count == 0)
            RemoteAppOrder.Read("GADSME_CROSSPROMO_ORDER", "[VENKO] [GadsmeBinding]", remoteCrossPromoOrder);
        IEnumerable<DisplayAppEnumType> order = remoteCrossPromoOrder.Count > 0 ? remoteCrossPromoOrder : crossPromoOrder;
        var catalogue = DisplayAppCrossPromoConfig.Instance;
        if (RemoteValue.GetParameter("GADSME_USE_ALL_CROSSPROMO", false))
            order = order.Concat(catalogue.AllAvailableIconInfos.Select(static info => info.AppEnumType));
        // Leave out games that the player can visit to unlock a vehicle. They are promoted together with that vehicle.
        crossPromoOrder =
        [
            .. order.Distinct().Where(app =>
                app != catalogue.CurrentAppSettingsEnum
                && DisplayAppCrossPromo.IsUrlIconAvailable(app)
                && NewCarCounterManager.Instance?.IsCrossPromoOnList(app) != true),
        ];
    }

    private void SetCustomBlock(bool blocked)
    {
        if (touchBlockedState == blocked)
            return;
        touchBlockedState = blocked;
        BillboardNetwork.SetTouchHandling(interactionsState == true && !blocked);
    }
}
