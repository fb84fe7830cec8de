namespace Stage;

/// <summary>A rectangle of a page: a box, a picture, a text, a countdown or a button.</summary>
internal sealed class PageItem
{
    public string? ButtonName;
    public Rect Area;
    public BoxStyle? Box;
    public Texture? Picture;
    public string Text = "";
    public int TextSize;
    public Color TextColor;
    public Alignment Alignment = Alignment.MiddleCenter;

    /// <summary>Shows the seconds that are left until this time after opening.</summary>
    public double? CountsTo;

    /// <summary>Not there before that many seconds.</summary>
    public double ShownAfter;

    public bool KeepsOpen;
    public Action? Answer;
}
