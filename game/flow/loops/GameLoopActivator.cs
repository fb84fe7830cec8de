namespace Game;

/// <summary>Shows an object and its colliders once the player has completed all levels a given number of times.</summary>
public sealed class GameLoopActivator : Component
{
    public int activeFromLoop = 1;
    public bool useAwakeInsteadOfStart;

    private bool _inited;

    protected override void OnCreated()
    {
        if (useAwakeInsteadOfStart)
            Init();
    }

    protected override void OnFirstFrame() => Init();

    public void Init()
    {
        if (_inited)
            return;
        _inited = true;
        var active = LevelSelectController.Instance!.TotalLoopCount >= activeFromLoop;
        foreach (var collider in AllBelow<Collider>())
            collider.Enabled = active;
        Object.SetActive(active);
    }
}
