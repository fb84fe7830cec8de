namespace Game;

/// <summary>Hides an object once the player has completed all levels a given number of times.</summary>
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
