namespace GameContent;

/// <summary>Lets the player move a slider with a finger anywhere on the screen during a run, without having to touch its knob.</summary>
internal sealed class WideSlider : Component
{
    /// <summary>
    /// Distance that the finger must move to push the slider from one end to the other, as a fraction of the screen's width.
    /// </summary>
    private const float ScreenShare = 0.7f;

    public Slider slider = null!;

    protected override void FrameStep()
    {
        if (GameManager.inGameplay && PlayerInput.PointerHeld)
            slider.Value = (CameraMirrorController.ScenePointer.X / Screen.Width - 0.5f) * 2 / ScreenShare;
    }
}
