namespace Game;

/// <summary>The level's finish volume.</summary>
public class FinishTrigger : Component
{
    public Transform? endPosTrans;

    public static bool IsDone { get; protected set; }
}
