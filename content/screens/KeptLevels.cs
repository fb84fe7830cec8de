namespace GameContent;

/// <summary>Whoever has won all levels keeps them: a new pass begins with the first, and would lock the others.</summary>
internal sealed class KeptLevels : Component
{
    protected override void OnFirstFrame()
    {
        if (LevelSelectController.Instance is not { TotalLoopCount: > 0 } levels)
            return;
        for (var i = 1; i < levels.levelParameters.Length; i++)
            levels.UnlockLevel(i);
    }
}
