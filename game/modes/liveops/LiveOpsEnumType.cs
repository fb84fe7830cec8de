namespace Game;

/// <summary>What is played in the bonus mode.</summary>
public enum LiveOpsEnumType
{
    DrawMode = 0,
    Slingshot2D = 1,
}
