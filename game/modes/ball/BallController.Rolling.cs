/*
 * Splits the ball's rolling between two steps that share isGrounded: PhysicsStep probes the
 * ground, and FrameStep uses the result for the camera distance and then clears it. PhysicsStep
 * also raises the drag once the ball has been slow and grounded long enough. Contacts play a
 * bounce whose sound depends on the time that FrameStep has added up since the last audible one.
 */
namespace Game;

// The rolling ball: ground contact, rest, tracks on the ground and the sound of its bounces.
public sealed partial class BallController
{
    private const float Slow = 5;
    private const double SettleAfter = 2;
    private const float RestDrag = 1.3f;
    private const float StreakSpeed = 50;
    private const double BounceInterval = 0.3;
    private const int FramesWithoutMark = 2;

    private static readonly int DefaultMask = Layers.Mask("Default");

    /// <summary>The trail behind a fast ball.</summary>
    public SceneObject? smuga;

    /// <summary>Multiplies the distance of the camera from the ball. Grows from 1 to 2.5 while the ball rolls.</summary>
    public float cameraDistanceFactor = 1;

    /// <summary>Layers that count as ground.</summary>
    public int collLayerMask;

    public bool useSkidmark;

    private int skidemarkID = -1;
    private int streakNoGround;
    private bool isGrounded;
    private double lowVelocityStreak;
    private double onGroundStreak;
    private double ballAudioBouncingDelay;
    private float ballAudioBouncingInterval;

    /// <summary>
    /// While this is true, both steps return early, so no streak, camera factor or mark changes.
    /// </summary>
    private bool IsWaiting => waitUpdateTillBallJumped && !isBallJumped;

    public bool CheckGround()
    {
        if (_collider == null || Rigid is not { } body)
            return false;
        // The sphere is as wide as the longest side of the bounds and sits 0.2 lower than the
        // body. With bounds of 1 on each side, it reaches 0.7 below the body's position.
        var half = _collider.Bounds.Size * 0.5f;
        return Casts.TouchesSphere(
            body.Position - new Vector3(0, 0.2f, 0), Math.Max(half.X, Math.Max(half.Y, half.Z)), collLayerMask, triggers: false);
    }

    protected override void PhysicsStep()
    {
        if (!GameManager.inGameplay || IsWaiting || Rigid is not { } body)
            return;
        isGrounded = CheckGround();
        lowVelocityStreak = body.Velocity.Length() < Slow ? lowVelocityStreak + Time.Delta : 0;
        onGroundStreak = isGrounded ? onGroundStreak + Time.Delta : 0;
        // Both streaks must exceed 2 seconds. One step in the air or at speed 5 or more starts the
        // matching count again.
        if (lowVelocityStreak <= SettleAfter || onGroundStreak <= SettleAfter)
            return;
        // Rises by 0.5 per second, so drag that starts at 0 needs 2.6 seconds to reach RestDrag.
        body.Drag = Maths.MoveTowards(body.Drag, RestDrag, 0.5f * Time.Delta);
        body.AngularDrag = Maths.MoveTowards(body.AngularDrag, RestDrag, 0.5f * Time.Delta);
    }

    protected override void FrameStep()
    {
        if (IsWaiting || Rigid is not { } body)
            return;
        ballAudioBouncingInterval += Time.Delta;
        // Changes by at most 1 per second, so going from 1 to 2.5 takes at least 1.5 seconds.
        cameraDistanceFactor = Maths.Clamp(cameraDistanceFactor + (isGrounded ? Time.Delta : -Time.Delta), 1, 2.5f);
        isGrounded = false;
        CameraController.landingDistanceCameraFactor = cameraDistanceFactor;
        if (smuga != null && body.Velocity.Length() > StreakSpeed)
        {
            // Once detached, the trail no longer turns with the rolling ball and follows it only
            // through the position set below.
            if (smuga.Transform.Parent != null)
                smuga.Transform.SetParent(null);
            smuga.Transform.Position = Transform.Position + Vector3.UnitZ;
            smuga.SetActive(true);
        }
        if (useSkidmark)
            LeaveMark();
    }

    private void LeaveMark()
    {
        var place = Transform.Position;
        if (Skidmarks.Instance is { } marks && CheckGround() && Casts.Ray(place, -Vector3.UnitY, out var ground, 10, DefaultMask))
        {
            marks.markWidth = Chance.Range(0.1f, 0.3f);
            // Passes in the ID that the previous call returned; -1 means there is no earlier mark
            // to continue from.
            skidemarkID = marks.AddSkidMark(place with { Y = ground.Point.Y + 0.1f }, 1, skidemarkID);
        }
        else if (++streakNoGround > FramesWithoutMark)
        {
            streakNoGround = 0;
            skidemarkID = -1;
        }
    }

    protected override void ContactBegan(Contact contact)
    {
        if (!GameManager.inGameplay || ballAudioBouncingDelay >= Time.SinceLoad ||
            contact.Other.Layer == RearWheelDrive.CarLayerValue || contact.Other.Tag == HitTags.IgnoreHitCar)
        {
            return;
        }
        var (pitch, volume) = BounceSound(ballAudioBouncingInterval, Rigid?.Velocity.Length() ?? 0);
        bounceAudio.OrNone()?.PlayRandom(pitch, volume);
        ballAudioBouncingDelay = Time.SinceLoad + BounceInterval;
        // Reset only when a bounce gets past the checks above, so contacts within 0.3 seconds of
        // the last one don't shorten the measured flight.
        ballAudioBouncingInterval = 0;
    }

    /// <summary>
    /// Returns pitch and volume for the sound of a bounce. Quick, small bounces sound high and quiet. Hard bounces after a long flight
    /// sound low and loud.
    /// </summary>
    internal static (float Pitch, float Volume) BounceSound(float interval, float speed)
    {
        // An interval of 1.5 seconds at speed 25 gives a pause of 0.5, pitch 1.25 and volume 0.65.
        // From 3 seconds and speed 50 on, both stay at 1.
        var pause = Maths.Clamp01(interval / 3);
        return (1.5f - 0.5f * pause, 0.3f + 0.7f * Maths.Clamp01((pause + Math.Min(speed / StreakSpeed, 1)) * 0.5f));
    }
}
