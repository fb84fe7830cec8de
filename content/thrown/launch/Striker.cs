namespace GameContent;

/// <summary>
/// Waits in the air behind the one who stands there, as if an invisible giant held it. A tap draws it back, and it strikes him.
/// </summary>
internal static class Striker
{
    /// <summary>From what it hangs on to its lower end.</summary>
    private const float Length = 4.6f * Size;

    /// <summary>Of what hangs there: it is to be in the picture from one end to the other.</summary>
    private const float Size = 0.54f;

    /// <summary>Seconds from the tap. It has been waiting there long enough.</summary>
    private const float Meets = 0.19f;
    private const string Arm = "Arm";

    /// <summary>Degrees from where it strikes to who looks at him: of what shows its side, and of what shows its face.</summary>
    public const float FromSide = -84;
    public const float FromFront = -140;

    // Seconds for which it is seen where it has struck, and until it is out of the picture.
    private const float Stays = 0.14f;
    private const float Leaves = 0.3f;

    // Of its lower end from his back, as the player sees it, and degrees by which it is drawn back. It comes from the right, so
    // that it hides nobody.
    private static readonly (Vector3 At, float Drawn) Waits = (new(0.95f, -0.05f, 0.9f), 14),
        Ready = (new(1.15f, 0.1f, 0.9f), 40),
        Hits = (new(0.8f, -0.24f, 1.1f), -6),
        Bounced = (new(0.88f, -0.24f, 1.1f), 0);

    /// <summary>Drawn up out of the picture before the camera follows the one it has struck.</summary>
    private static readonly (Vector3 At, float Drawn) Gone = (new(1.2f, 14, 0.6f), 0);

    /// <param name="back">Of the one it strikes.</param>
    /// <param name="turned">See <see cref="FromSide"/>.</param>
    /// <param name="things">They hang down from the origin: one for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 back, float turned, params ReadOnlySpan<Mesh> things)
    {
        var root = s.Object("Striker", at: back);
        var arm = s.Object(Arm, root, Place(Waits), Angle(Waits), new Vector3(Size));
        HitObjects.Put(s, arm, Paints.Shining, things);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        (float Time, (Vector3 At, float Drawn) Key)[] way =
        [
            (0, Waits),
            (Meets * 0.6f, Ready),
            (Meets, Hits),
            (Meets + Stays, Bounced),
            (Meets + Leaves, Gone),
        ];
        clips.AddClip(
            new AnimationClip("strike")
                .Turn(Arm, Array.ConvertAll(way, one => (one.Time, Angle(one.Key))))
                .Move(Arm, Array.ConvertAll(way, one => (one.Time, Place(one.Key))))
        );
        var opening = root.Add<AnimationBeginningGame>();
        opening.animation = clips;
        opening.actionTime = Meets;
        opening.clipType = ClipType.hitbyCar;
        opening.onJumpEventDelay = 0;
        var dust = BlowBurst.Put(s, back);
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;

        Vector3 Angle((Vector3 At, float Drawn) key) => new(key.Drawn, turned, 0);

        Vector3 Place((Vector3 At, float Drawn) key) => key.At + Vector3.Transform(Length * Vector3.UnitY, Maths.FromEuler(Angle(key)));
    }
}
