namespace Stage;

public sealed class Button : Control
{
    /// <summary>The graphic that changes with the state of the button. It may be on another object.</summary>
    public Graphic? TargetGraphic;

    public SceneEvent OnClick = new();

    internal override void Clicked() => OnClick.Raise();
}
