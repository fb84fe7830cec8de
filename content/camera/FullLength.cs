namespace GameContent;

/// <summary>
/// Shows a standing winner whole, half as high as the screen. The low camera makes the ground a narrow strip and brings the crowd close
/// behind him. His head and arms fill the free area of the result screen.
/// </summary>
internal static class FullLength
{
    private const float ViewAngle = 50;
    private const float Roll = 2;

    /// <summary>Height of the camera above the ground, in metres.</summary>
    private const float CameraHeight = 0.7f;

    /// <summary>At the winner's distance from the camera, the screen shows an area that is this many metres high.</summary>
    private const float ShownHeight = 3.6f;

    /// <summary>The value of <see cref="ShownHeight"/> while the buttons of the result are shown.</summary>
    private const float ShownHeightWithButtons = 3.8f;

    /// <summary>Height of the screen's middle above the winner's feet, in metres.</summary>
    private const float Middle = 1.25f;

    private const float MiddleWithButtons = 1.14f;

    /// <param name="turn">Degrees around the winner: 0 is ahead of him, 90 to his right.</param>
    /// <param name="beside">
    /// How many metres the camera looks past the winner. He then appears to the left of the screen's middle, beside what he hit.
    /// </param>
    /// <returns>The shot, relative to the winner's feet.</returns>
    public static Shot From(float turn, PageFraming page, float beside = 0)
    {
        var reach = page.Toward(ShownHeight, ShownHeightWithButtons) / 2 / MathF.Tan(ViewAngle / 2 * Maths.ToRadians);
        return new Shot(new(0, CameraHeight, reach), new(-beside, page.Toward(Middle, MiddleWithButtons), 0), ViewAngle, Roll).Turned(
            Maths.FromEuler(0, turn, 0)
        );
    }
}
