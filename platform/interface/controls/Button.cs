namespace Stage;

public sealed class Button : Control
{
    /// <summary>The picture that stands for the button; it may lie on another object.</summary>
    public Graphic? TargetGraphic;

    public SceneEvent OnClick = new();

    internal override void Clicked() => OnClick.Raise();
}
