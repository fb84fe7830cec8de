namespace GameContent;

/// <summary>
/// How who has won, and stands on his feet, is seen: whole, half as high as the picture, from so low before him that the
/// ground is a narrow band and his people are close behind him. His head and his arms are in the gap that the page leaves.
/// </summary>
internal static class FullLength
{
    private const float View = 50;
    private const float Tilt = 2;

    /// <summary>Metres above what he stands on.</summary>
    private const float EyeHeight = 0.7f;

    // Metres of the picture's height where he stands, and from his feet to its middle: until the buttons come, and with them.
    private const float Alone = 3.6f, WithButtons = 3.8f;
    private const float Middle = 1.25f, MiddleWithButtons = 1.14f;

    /// <param name="turn">Degrees around him: 0 ahead, 90 to his right.</param>
    /// <param name="beside">Metres to the right of him, in the picture, that are in its middle: there is what he has hit.</param>
    /// <returns>From his feet.</returns>
    public static Shot From(float turn, PageFraming page, float beside = 0)
    {
        var reach = page.Toward(Alone, WithButtons) / 2 / MathF.Tan(View / 2 * Maths.ToRadians);
        return new Shot(new(0, EyeHeight, reach), new(-beside, page.Toward(Middle, MiddleWithButtons), 0), View, Tilt).Turned(
            Maths.FromEuler(0, turn, 0)
        );
    }
}
