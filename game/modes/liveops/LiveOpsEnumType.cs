namespace Game;

/// <summary>The kinds of content in the bonus mode.</summary>
public enum LiveOpsEnumType
{
    DrawMode = 0,
    Slingshot2D = 1,
}
