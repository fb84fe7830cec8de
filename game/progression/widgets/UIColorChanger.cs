namespace Game;

/// <summary>Changes the colour of a text and an image together. The first colour means "on", the second colour means "off".</summary>
public sealed class UIColorChanger : Component
{
    public List<Color> newColors = [Color.White];

    /// <summary>The text to colour. If neither a text nor an image is set, both are looked up on this object.</summary>
    public UiText? text;
    public Image? img;

    private Color defColor;
    private bool isInited;

    private void Init()
    {
        if (isInited)
            return;
        isInited = true;
        if (text == null && img == null)
        {
            text = Get<UiText>();
            img = Get<Image>();
        }
        defColor = text.OrNone()?.Color ?? img.OrNone()?.Color ?? Color.White;
        if (newColors.Count == 0)
            newColors.Add(Color.White);
    }

    public void SetState(bool state) => SetNewColor(state ? 0 : 1);

    public void Active() => SetNewColor(0);

    public void Disable() => SetNewColor(1);

    public void SetNewColor() => SetNewColor(0);

    public void SetNewColor(int index)
    {
        Init();
        Apply(newColors[Maths.Clamp(index, 0, newColors.Count - 1)]);
    }

    public void RevertDefColor()
    {
        Init();
        Apply(defColor);
    }

    private void Apply(Color color)
    {
        text.OrNone()?.Color = color;
        img.OrNone()?.Color = color;
    }
}
