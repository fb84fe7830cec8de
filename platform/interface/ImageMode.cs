namespace Stage;

public enum ImageMode
{
    /// <summary>The sprite is stretched over the rectangle.</summary>
    Plain,

    /// <summary>The sprite's border keeps its size, the middle is stretched.</summary>
    Sliced,

    /// <summary>Only the part given by <see cref="Image.FillAmount"/> is shown.</summary>
    Filled,
}
