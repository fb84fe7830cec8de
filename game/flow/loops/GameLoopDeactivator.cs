namespace Game;

/// <summary>Hides an object from a given round through the levels on.</summary>
public sealed class GameLoopDeactivator : Component
{
    public int deactiveFromLoop = 1;
    public bool useAwakeInsteadOfStart;

    protected override void OnCreated()
    {
        if (useAwakeInsteadOfStart)
            Apply();
    }

    protected override void OnFirstFrame()
    {
        if (!useAwakeInsteadOfStart)
            Apply();
    }

    private void Apply() => Object.SetActive(LevelSelectController.Instance!.TotalLoopCount < deactiveFromLoop);
}
