namespace Game;

/// <summary>Changes the position, rotation and scale of objects once the player has completed all levels a given number of times.</summary>
public sealed class GameLoopEvent : Component
{
    public int activeFromLoop = 1;
    public List<GameLoopTrans> gameLoopTrans = [];
    public SceneEvent OnLoopActivated = new();

    protected override void OnCreated()
    {
        if (LevelSelectController.Instance is not { } levels || levels.TotalLoopCount < activeFromLoop)
            return;
        foreach (var entry in gameLoopTrans)
            entry.Apply();
        OnLoopActivated.Raise();
    }
}
