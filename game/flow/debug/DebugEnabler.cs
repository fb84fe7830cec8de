namespace Game;

/// <summary>Shows the hidden debug panel if a remote value enables it.</summary>
public sealed class DebugEnabler : Component
{
    public const string DebugParameterKey = "_GAME_DEBUG";

    private const int FreeCoins = 10000;

    public SceneObject? debugPanel;

    /// <summary>One toggle for each debug flag, in the order of <see cref="DebugValueType"/>.</summary>
    public Toggle[] debugToggles = [];

    protected override void OnFirstFrame()
    {
        debugPanel.OrNone()?.SetActive(false);
        DebugController.Init();
        for (var type = DebugValueType.MARKETING_BUILD; type < DebugValueType.LENGTH; type++)
        {
            var flag = type;
            var toggle = debugToggles[(int)type];
            toggle.Value = DebugController.GetDebugValue(type);
            toggle.OnChanged.Add(on => SetDebugValue(flag, on));
        }
        QvPluginsBinding.WhenReady(RefreshDebugUI);
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= RefreshDebugUI;
        foreach (var toggle in debugToggles)
            toggle.OnChanged.RemoveAll();
    }

    public void RefreshDebugUI()
    {
        QvPluginsBinding.InitializationEvent -= RefreshDebugUI;
        var state = RemoteValue.GetParameter(DebugParameterKey, false);
        debugPanel.OrNone()?.SetActive(state);
        DebugController.ChangeDebugState(state);
    }

    public void SetDebugValue(DebugValueType type, bool value) => DebugController.SetDebugValue(type, value);

    public void AddCoins() => AddCoins(FreeCoins);

    public void AddCoins(int amount)
    {
        if (amount >= 0)
            CoinsManager.Instance?.AddCoins(amount, forceSave: true, withAnim: true);
    }
}
