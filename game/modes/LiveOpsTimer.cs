namespace Game;

/// <summary>Opens the bonus mode after a while.</summary>
public class LiveOpsTimer : BehaviourSingleton<LiveOpsTimer>
{
    public bool IsCountingDown => false;

    public int TimeToUnlock => 0;
}
