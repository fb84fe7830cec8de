namespace Stage;

/// <summary>A border around the letters of the text on the same object.</summary>
public sealed class Outline : Component
{
    public float Width = 4;

    /// <summary>Extra distance that the border extends below the letters.</summary>
    public float Drop;

    public Color Color = Color.Black;
}
