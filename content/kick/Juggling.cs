namespace GameContent;

/// <summary>The movements of a waiting kicker and his ball. He juggles the ball with one foot, facing the player.</summary>
internal static class Juggling
{
    /// <summary>Time between two kicks, in seconds.</summary>
    private const float KickInterval = 0.78f;

    /// <summary>Time that the ball takes to drop to the ground when the run starts, in seconds.</summary>
    public const float DropTime = 0.22f;

    /// <summary>Spin of the ball in degrees per second.</summary>
    public const float Spin = 200;

    private const int KickCount = 10;

    /// <summary>Height to which the ball rises above the foot, in metres.</summary>
    private const float BounceHeight = 0.78f;

    /// <summary>Place of the ball on the foot, relative to where the kicker stands.</summary>
    private static readonly Vector3 BallAtFoot = new(0.6f, 0.2f, 0.1f);

    /// <param name="kicking">Pose with the foot under the ball.</param>
    /// <param name="standing">Pose between two kicks, on both feet.</param>
    public static (float Time, BodyPose Pose)[] Keys(BodyPose kicking, BodyPose standing)
    {
        var keys = new List<(float, BodyPose)>();
        for (var i = 0; i < KickCount; i++)
            keys.AddRange([(i * KickInterval, kicking), (i * KickInterval + 0.18f, standing), ((i + 1) * KickInterval - 0.2f, standing)]);
        return [.. keys, (KickCount * KickInterval, kicking)];
    }

    /// <param name="time">Time in the kicker's clip, in seconds.</param>
    public static Vector3 BallAt(float time)
    {
        var share = Maths.Repeat(Math.Min(time, KickCount * KickInterval) / KickInterval, 1);
        return BallAtFoot + new Vector3(0, 4 * BounceHeight * share * (1 - share), 0);
    }
}
