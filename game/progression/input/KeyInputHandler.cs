namespace Game;

/// <summary>A button on the screen that simulates a key.</summary>
public sealed class KeyInputHandler : Component, IPointerDown, IPointerUp
{
    public KeyCode keyCode;
    public bool useColor = true;
    public Color clickedColor = new(0.5f, 0.5f, 0.5f);

    private Image? image;
    private Color normalColor;

    protected override void OnCreated()
    {
        if (useColor && Get<Image>() is { } found)
        {
            image = found;
            normalColor = found.Color;
        }
        KeyboardHandler.Instance?.AddKey(this);
    }

    public void SetKeyCode(KeyCode key) => keyCode = key;

    public void OnUpdate()
    {
        if (keyCode == KeyCode.None)
            return;
        if (PlayerInput.KeyDown(keyCode))
            Press();
        else if (PlayerInput.KeyHeld(keyCode))
            OnPointerHeld();
        else if (PlayerInput.KeyUp(keyCode))
            Release();
    }

    public void OnPointerDown(PointerInfo pointer) => Press();

    public void OnPointerHeld() => KeyboardHandler.OnHeldKeyCodeEvent(keyCode);

    public void OnPointerUp(PointerInfo pointer) => Release();

    private void Press()
    {
        SetColor(clickedColor);
        KeyboardHandler.OnDownKeyCodeEvent(keyCode);
    }

    private void Release()
    {
        SetColor(normalColor);
        KeyboardHandler.OnUpKeyCodeEvent(keyCode);
    }

    private void SetColor(Color color)
    {
        image.OrNone()?.Color = color;
    }
}
