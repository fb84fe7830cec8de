namespace GameContent;

/// <summary>Who waits with a ball keeps it up with one foot, his face to the player.</summary>
internal static class Juggling
{
    /// <summary>Seconds from kick to kick.</summary>
    private const float Beat = 0.78f;

    /// <summary>Seconds until the ball is on the ground once he runs.</summary>
    public const float Down = 0.22f;

    /// <summary>Degrees a second.</summary>
    public const float Spin = 200;

    private const int Kicks = 10;

    /// <summary>Metres that the ball rises off his foot.</summary>
    private const float High = 0.78f;

    /// <summary>Of the ball on his foot, from the ground where he stands.</summary>
    private static readonly Vector3 AtFoot = new(0.6f, 0.2f, 0.1f);

    /// <param name="kicking">His foot under the ball.</param>
    /// <param name="standing">On both feet, between two kicks.</param>
    public static (float Time, BodyPose Pose)[] Keys(BodyPose kicking, BodyPose standing)
    {
        var keys = new List<(float, BodyPose)>();
        for (var i = 0; i < Kicks; i++)
            keys.AddRange([(i * Beat, kicking), (i * Beat + 0.18f, standing), ((i + 1) * Beat - 0.2f, standing)]);
        return [.. keys, (Kicks * Beat, kicking)];
    }

    /// <param name="time">Of his movement.</param>
    public static Vector3 BallAt(float time)
    {
        var part = Maths.Repeat(Math.Min(time, Kicks * Beat) / Beat, 1);
        return AtFoot + new Vector3(0, 4 * High * part * (1 - part), 0);
    }
}
