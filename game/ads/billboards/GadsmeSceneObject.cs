using Zentrik.HyperCasual;

namespace Game;

/// <summary>A billboard in a level. Without an advertiser it shows another game of the publisher.</summary>
public sealed class GadsmeSceneObject : Component
{
    /// <summary>The object that is hidden until billboards are enabled. If none is set, the billboard's own object is used.</summary>
    public SceneObject? content;

    /// <summary>The surface for ads. If none is set, the first one below this object is used.</summary>
    public BillboardPlacement? placement;

    public Collider? placementCollider;
    public GadsmeCrossPromoObject? crossPromoObject;

    /// <summary>Whether the billboard's loose parts can fall from the start of the run.</summary>
    public bool enableRigidWithGameplay;

    /// <summary>
    /// Some levels begin with a short scene in which props are thrown (see <see cref="AnimationBeginningGame"/>). If true, the billboard's
    /// loose parts can fall as soon as these props are thrown.
    /// </summary>
    public bool enableRigidWithSlay;

    /// <summary>Whether the vehicle passes through <see cref="collidersToIgnore"/>.</summary>
    public bool ignoreCollisionsWithCar;

    public Collider[] collidersToIgnore = [];

    /// <summary>Panels that appear and disappear together with the advertiser's content.</summary>
    public GuiRectAnim?[] guiShowHideWithGadsme = [];

    public AnimatedObject?[] startAnimations = [];

    private KinematicRigid[] kinematicRigids = [];

    // Whether an advertiser has content for this billboard, or null until the first answer.
    private bool? isPlacementEnabled;
    private bool? isPlacementVisible;

    /// <summary>Whether the billboard can promote another game of the publisher. It can if no advertiser has content for it.</summary>
    private bool CanEnableCrossPromo => isPlacementEnabled is { } loaded ? !loaded : isPlacementVisible != true;

    protected override void OnCreated()
    {
        guiShowHideWithGadsme.HideImmediately();
        placement = placement.OrNone() ?? Below<BillboardPlacement>(inactive: true);
        if (placement == null)
        {
            Object.SetActive(false);
            return;
        }
        placement.Object.Layer = GadsmeBinding.GadsmeLayer;
        placementCollider = placementCollider.OrNone() ?? placement.Get<Collider>();
        content = content.OrNone() ?? Object;
        content.SetActive(false);
        placement.ContentFailedEvent += ContentFailed;
        placement.ContentLoadedEvent += ContentLoaded;
        placement.RenderChangeEvent += RenderChanged;
        if (GadsmeBinding.Instance is { IsInitialized: true } binding)
            Apply(binding.IsGadsmeEnabled, binding.UseOnlyCP, binding.ForceClicable);
        else
            GadsmeBinding.IsInitializedEvent += Apply;
        if (ignoreCollisionsWithCar && NewCarCounterManager.Instance is { } roster)
        {
            if (roster.IsCarLoaded)
                IgnoreCollisions();
            else
                NewCarCounterManager.SelectedCarEvent += VehicleSelected;
        }
        WaitToLoosen();
        foreach (var animation in startAnimations)
            animation.OrNone()?.Enable();
    }

    protected override void OnDestroyed()
    {
        StopWaitingToLoosen();
        GadsmeBinding.IsInitializedEvent -= Apply;
        NewCarCounterManager.SelectedCarEvent -= VehicleSelected;
        ForgetPlacement();
    }

    public void CrossPromoClicked()
    {
        if (placement != null && placement.clickInteraction && crossPromoObject != null && CanEnableCrossPromo)
            GadsmeBinding.Instance?.CrossPromoClicked(crossPromoObject.DisplayApp);
    }

    public void DisablePlacementCollider()
    {
        placement.OrNone()?.clickInteraction = false;
        placementCollider.OrNone()?.Enabled = false;
    }

    private void Apply(bool isGadsmeEnabled, bool useOnlyCP, bool forceClicable)
    {
        if (!isGadsmeEnabled || placement == null)
        {
            content.OrNone()?.SetActive(false);
            return;
        }
        if (forceClicable)
            placement.clickInteraction = true;
        if (useOnlyCP)
        {
            placement.Enabled = false;
            placement.Object.SetActive(false);
            ForgetPlacement();
            isPlacementEnabled = isPlacementVisible = false;
        }
        DealCrossPromo();
        content.OrNone()?.SetActive(true);
    }

    private void DealCrossPromo()
    {
        if (crossPromoObject == null)
            return;
        var app = GadsmeBinding.Instance?.GetCrossPromoInfo();
        if (app is not null)
            crossPromoObject.Initialize(app);
        crossPromoObject.SetEnable(app is not null && CanEnableCrossPromo);
    }

    private void ContentFailed()
    {
        isPlacementEnabled = false;
        RefreshCrossPromo();
        guiShowHideWithGadsme.Hide();
    }

    private void ContentLoaded()
    {
        isPlacementEnabled = true;
        RefreshCrossPromo();
        ShowPanels();
    }

    private void RenderChanged(bool rendered)
    {
        isPlacementVisible = rendered;
        RefreshCrossPromo();
        if (isPlacementEnabled == true || rendered)
            ShowPanels();
    }

    // Shows the promotion of another game if there is no advertiser. Without a game to show, everything stays hidden.
    private void RefreshCrossPromo()
    {
        if (crossPromoObject != null)
            crossPromoObject.SetEnable(CanEnableCrossPromo && crossPromoObject.DisplayApp != DisplayAppEnumType.NONE);
    }

    private void ShowPanels()
    {
        guiShowHideWithGadsme.Show();
    }

    private void ForgetPlacement()
    {
        if (placement == null)
            return;
        placement.ContentFailedEvent -= ContentFailed;
        placement.ContentLoadedEvent -= ContentLoaded;
        placement.RenderChangeEvent -= RenderChanged;
    }

    private void WaitToLoosen()
    {
        if (!enableRigidWithGameplay && !enableRigidWithSlay)
            return;
        kinematicRigids = [.. content!.AllBelow<KinematicRigid>(inactive: true)];
        if (!enableRigidWithGameplay)
            AnimationBeginningGame.OnRigidReleased += Loosen;
        else if (GameManager.Instance is { } game)
            game.OnGameplayStart += Loosen;
    }

    private void StopWaitingToLoosen()
    {
        AnimationBeginningGame.OnRigidReleased -= Loosen;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= Loosen;
    }

    private void Loosen()
    {
        StopWaitingToLoosen();
        if (ignoreCollisionsWithCar)
            IgnoreCollisions();
        foreach (var part in kinematicRigids)
            part.OrNone()?.EnableRigid();
    }

    private void VehicleSelected(CarSettings settings) => IgnoreCollisions();

    private void IgnoreCollisions() => NewCarCounterManager.Instance?.CarScript?.SetCollisions(true, collidersToIgnore);
}
