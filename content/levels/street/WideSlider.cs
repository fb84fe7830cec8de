namespace GameContent;

/// <summary>During a run the whole screen moves the slider: nobody has to look for its knob.</summary>
internal sealed class WideSlider : Component
{
    /// <summary>The share of the screen's width from one end to the other.</summary>
    private const float Reach = 0.7f;

    public Slider slider = null!;

    protected override void FrameStep()
    {
        if (GameManager.inGameplay && PlayerInput.PointerHeld)
            slider.Value = (CameraMirrorController.ScenePointer.X / Screen.Width - 0.5f) * 2 / Reach;
    }
}
