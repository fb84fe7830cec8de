namespace GameContent;

/// <summary>
/// A boot, fish or hammer that hangs in the air beside a character, as if held by an invisible giant. When the player taps, the object
/// swings back and then hits the character.
/// </summary>
internal static class Striker
{
    /// <summary>Length of the hanging object that hits the character, in metres.</summary>
    private const float HangingLength = 4.6f * Scale;

    /// <summary>Scale of the hanging object that hits the character, small enough for the camera to show all of it.</summary>
    private const float Scale = 0.54f;

    /// <summary>Time from the player's tap until the character is hit, in seconds.</summary>
    private const float HitTime = 0.19f;

    private const string Arm = "Arm";

    /// <summary>Rotation of an object that shows the player its side, in degrees around the vertical axis.</summary>
    public const float FromSide = -84;

    /// <summary>Rotation of an object that shows the player its front, in degrees around the vertical axis.</summary>
    public const float FromFront = -140;

    /// <summary>Time from the hit until the object begins to leave, in seconds.</summary>
    private const float StayTime = 0.14f;

    /// <summary>Time from the hit until the object has left the frame, in seconds.</summary>
    private const float LeaveTime = 0.3f;

    /// <summary>
    /// The boot, fish or hammer hangs here until the player taps: the position of its lower end relative to the character's back, and its
    /// angle in degrees. It is on his right, so that it never hides him.
    /// </summary>
    private static readonly (Vector3 At, float Swing) Waiting = (new(0.95f, -0.05f, 0.9f), 14);

    /// <summary>Position and angle of the hitting object when it has swung back, ready to hit the character.</summary>
    private static readonly (Vector3 At, float Swing) Ready = (new(1.15f, 0.1f, 0.9f), 40);

    /// <summary>Position and angle of the object when it hits the character.</summary>
    private static readonly (Vector3 At, float Swing) AtHit = (new(0.8f, -0.24f, 1.1f), -6);

    /// <summary>Position and angle of the boot, fish or hammer right after it has hit the character.</summary>
    private static readonly (Vector3 At, float Swing) Bounced = (new(0.88f, -0.24f, 1.1f), 0);

    /// <summary>Position and angle of the object when it has left the frame at the top.</summary>
    private static readonly (Vector3 At, float Swing) Gone = (new(1.2f, 14, 0.6f), 0);

    /// <param name="back">The back of the character, where he is hit.</param>
    /// <param name="angle">Rotation of the object that hits the character, in degrees around the vertical axis.</param>
    /// <param name="things">
    /// The objects to choose from, one for each button that is shown before the run. Each hangs down from the origin of its mesh.
    /// </param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 back, float angle, params ReadOnlySpan<Mesh> things)
    {
        var root = s.Object("Striker", at: back);
        var arm = s.Object(Arm, root, Place(Waiting), Angle(Waiting), new Vector3(Scale));
        HitObjects.Put(s, arm, Paints.Shining, things);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        (float Time, (Vector3 At, float Swing) Key)[] keys =
        [
            (0, Waiting),
            (HitTime * 0.6f, Ready),
            (HitTime, AtHit),
            (HitTime + StayTime, Bounced),
            (HitTime + LeaveTime, Gone),
        ];
        clips.AddClip(
            new AnimationClip("strike")
                .Turn(Arm, Array.ConvertAll(keys, one => (one.Time, Angle(one.Key))))
                .Move(Arm, Array.ConvertAll(keys, one => (one.Time, Place(one.Key))))
        );
        var opening = root.Add<AnimationBeginningGame>();
        opening.animation = clips;
        opening.actionTime = HitTime;
        opening.clipType = ClipType.hitbyCar;
        opening.onJumpEventDelay = 0;
        var burst = LaunchBurst.Put(s, back);
        opening.OnJumpWithDelayEvent.Bind(burst, static d => d.Play());
        return opening;

        Vector3 Angle((Vector3 At, float Swing) key) => new(key.Swing, angle, 0);

        Vector3 Place((Vector3 At, float Swing) key) =>
            key.At + Vector3.Transform(HangingLength * Vector3.UnitY, Maths.FromEuler(Angle(key)));
    }
}
