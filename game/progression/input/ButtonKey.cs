namespace Game;

/// <summary>Lets a key of the keyboard press a button on the screen.</summary>
public sealed class ButtonKey : Component
{
    public bool useOnlyInEditor = true;
    public KeyCode key;

    /// <summary>The key works only while the button on the screen can be pressed, not while it is locked or moving.</summary>
    public bool needsFreeButton;

    private Button? button;

    protected override void OnCreated()
    {
        if (useOnlyInEditor && !DeviceFacts.IsEditor)
            Enabled = false;
        button = Get<Button>();
    }

    protected override void FrameStep()
    {
        if (PlayerInput.KeyDown(key) && !(needsFreeButton && button.OrNone() is { Interactable: false }))
            DoButtonAction();
    }

    public void DoButtonAction()
    {
        button.OrNone()?.OnClick.Raise();
    }
}
