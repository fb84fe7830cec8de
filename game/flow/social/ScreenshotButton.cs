namespace Game;

/// <summary>Takes a screenshot for sharing.</summary>
public sealed class ScreenshotButton : Component
{
    /// <summary>Camera that shows this button. Only needed if the interface is placed in the 3D world.</summary>
    public Camera? guiCamera;

    protected override void OnFirstFrame() => Get<Button>()?.OnClick.Add(ButtonClicked);

    public void ButtonClicked()
    {
        if (ScreenshotController.Instance is not { } controller)
            return;
        if (guiCamera == null)
        {
            controller.OpenSharePanel();
            return;
        }
        var point = guiCamera.WorldToScreen(Transform.Position);
        controller.OpenSharePanel(new Vector2(point.X, Screen.Height - point.Y));
    }
}
