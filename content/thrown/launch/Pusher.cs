namespace GameContent;

/// <summary>A vehicle waits behind the one who stands there, backs up at a tap and drives into him.</summary>
internal static class Pusher
{
    /// <summary>Seconds from the tap.</summary>
    private const float Meets = 0.19f;
    private const string Car = "Car";

    // Seconds for which it is seen where it has struck him, and until it is gone.
    private const float Stays = 0.2f;
    private const float Leaves = 0.42f;

    /// <summary>Of a real one: whoever stands before it is to be seen.</summary>
    private const float Size = 0.43f;

    /// <summary>Metres: as high as the one it pushes stands, it is in the picture, too.</summary>
    private const float Stage = 0.6f;

    /// <summary>See <see cref="LeftBehind.pace"/>.</summary>
    private const float Sinks = 1;

    // It waits beside him with its face to the player, turns to him as it backs up, and leaps at him from the right with its nose up.
    private static readonly (Vector3 At, Vector3 Turn) Waits = (new(1.2f, Stage + 0.16f, 1), new(-15, 234, 0)),
        Ready = (new(1.35f, Stage + 0.3f, 0.8f), new(-24, 245, 0)),
        Hits = (new(1.02f, Stage + 0.25f, 0.9f), new(-20, 240, 0));

    /// <summary>Out of the picture, before the eye follows the one it has struck.</summary>
    private static readonly (Vector3 At, Vector3 Turn) Gone = (new(6, Stage + 0.6f, -0.4f), new(-10, 200, 24));

    /// <param name="feet">Of the one it pushes.</param>
    /// <param name="vehicles">One for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 feet, params ReadOnlySpan<Mesh> vehicles)
    {
        var root = s.Object("Pusher", at: feet);
        s.Put("Stage", PusherArt.Stage(Stage), Paints.Matte, root).Add<LeftBehind>().pace = Sinks;
        var car = s.Object(Car, root, Waits.At, Waits.Turn, new Vector3(Size));
        // Its engine shakes it.
        var look = s.Object("Look", car);
        var shakes = look.Add<Swaying>();
        shakes.way = new Vector3(0, 0.09f, 0);
        shakes.turn = new Vector3(5, 0, 2);
        shakes.period = 0.4f;
        HitObjects.Put(s, look, Paints.Gloss, vehicles);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(
            new AnimationClip("push")
                .Move(Car, (0, Waits.At), (Meets * 0.5f, Ready.At), (Meets, Hits.At), (Meets + Stays, Ready.At), (Meets + Leaves, Gone.At))
                .Turn(
                    Car,
                    (0, Waits.Turn),
                    (Meets * 0.5f, Ready.Turn),
                    (Meets, Hits.Turn),
                    (Meets + Stays, Ready.Turn),
                    (Meets + Leaves, Gone.Turn)
                )
        );
        var opening = root.Add<AnimationBeginningGame>();
        opening.animation = clips;
        opening.actionTime = Meets;
        opening.clipType = ClipType.hitbyCar;
        opening.onJumpEventDelay = 0;
        var dust = BlowBurst.Put(s, feet + new Vector3(0, 1.6f, -0.3f));
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;
    }
}
