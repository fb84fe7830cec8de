namespace Stage;

public enum ImageMode
{
    /// <summary>Stretched over the rectangle.</summary>
    Plain,

    /// <summary>The sprite's border keeps its size, the middle is stretched.</summary>
    Sliced,

    /// <summary>Only a part is shown, by <see cref="Image.FillAmount"/>.</summary>
    Filled,
}
