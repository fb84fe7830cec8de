namespace Stage;

/// <summary>A rectangle of a page: a box, an image, a text, a countdown or a button.</summary>
internal sealed class PageItem
{
    public string? ButtonName;
    public Rect Area;
    public BoxStyle? Box;
    public Texture? Picture;

    /// <summary>The animation that is shown in <see cref="Picture"/>, or null.</summary>
    public VideoFile? Film;

    public string Text = "";
    public int TextSize;
    public Color TextColor;
    public Alignment Alignment = Alignment.MiddleCenter;

    /// <summary>The item appears this many seconds after the page opens.</summary>
    public double ShownAfter;

    public bool KeepsOpen;
    public Action? Answer;

    private int _frame = -1;

    /// <summary>Ends the animation. Its last frame stays visible.</summary>
    public void EndFilm()
    {
        Film?.Dispose();
        Film = null;
    }

    public void ShowFilm(double seconds)
    {
        if (Film is null || Film.FrameAt(Film.Length > 0 ? seconds % Film.Length : 0) is var frame && frame == _frame)
            return;
        _frame = frame;
        if (Film.Read(frame, Picture!.Bytes))
            Picture.Apply();
    }
}
