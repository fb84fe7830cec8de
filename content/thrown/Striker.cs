namespace GameContent;

/// <summary>Hangs down beside the one who waits, from out of the picture, as if a giant held it. A tap draws it back, and it strikes him.</summary>
internal static class Striker
{
    /// <summary>From where it hangs down to where it strikes.</summary>
    public const float Length = 4.6f * Size;

    /// <summary>Of what hangs there: it is to be in the picture from one end to the other.</summary>
    private const float Size = 0.62f;

    /// <summary>Seconds from the tap. It has been waiting there long enough.</summary>
    private const float Meets = 0.19f;
    private const string Arm = "Arm";

    // Degrees. It comes from behind and from the right, so that it hides nobody before the throw.
    private const float Aside = -78;
    private const float Ready = 8;
    private const float Shown = -90;
    private const float Drawn = 48;
    private const float Through = -6;

    /// <summary>It comes from beyond him, half turned to the player: one sees what strikes, and whom.</summary>
    private const float Turned = -40;

    // Seconds for which it is seen where it has struck, and until it is out of the picture.
    private const float Stays = 0.14f, Leaves = 0.3f;

    /// <summary>Of the place where it waits from the one where it strikes, as the player sees it.</summary>
    private static readonly Vector3 Beside = Seen(0.9f, -0.2f, 1.2f);

    /// <summary>Its face toward the player.</summary>
    private static readonly Vector3 Waits = new(Ready, Shown, 0);

    /// <summary>Of its middle from the one it strikes: it is beside him, and not between him and the player.</summary>
    private static readonly Vector3 Near = Seen(1.05f, 0, 1.4f);

    /// <summary>Where it bounces off him to: he flies on in sight.</summary>
    private static readonly Vector3 Bounced = Seen(1.5f, 0, 1.4f);

    /// <summary>Drawn up out of the picture before the camera follows the one it has struck.</summary>
    private static readonly Vector3 Gone = new(0, 16, 0);

    /// <param name="back">Of the one it strikes.</param>
    /// <param name="things">They hang down from the origin: one for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 back, params ReadOnlySpan<Mesh> things)
    {
        var root = s.Object("Striker", at: back + new Vector3(0, Length, -0.3f), euler: new Vector3(0, Aside, 0));
        var arm = s.Object(Arm, root, Beside, Waits, new Vector3(Size));
        HitObjects.Put(s, arm, things);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("strike").Turn(Arm, (0, Waits), (Meets * 0.3f, Angle(Ready)), (Meets * 0.6f, Angle(Drawn)), (Meets, Angle(0)), (Meets + 0.08f, Angle(Through)))
            .Move(Arm, (0, Beside), (Meets * 0.6f, Near), (Meets, Near), (Meets + Stays, Bounced), (Meets + Leaves, Gone)));
        var opening = root.Add<AnimationBeginningGame>();
        (opening.animation, opening.actionTime, opening.clipType, opening.onJumpEventDelay) = (clips, Meets, ClipType.hitbyCar, 0);
        var dust = BlowBurst.Put(s, back);
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;

        static Vector3 Angle(float degrees) => new(degrees, Turned, 0);
    }

    private static Vector3 Seen(float right, float up, float beyond) => Vector3.Transform(new Vector3(right, up, beyond), Maths.FromEuler(0, -Aside, 0));
}
