namespace GameContent;

/// <summary>A vehicle waits behind the one who stands there, backs up at a tap and drives into him.</summary>
internal static class Pusher
{
    /// <summary>Seconds from the tap.</summary>
    private const float Meets = 0.19f;
    private const string Car = "Car";

    /// <summary>Of a real one: whoever stands before it is to be seen.</summary>
    private const float Size = 0.43f;

    /// <summary>Metres: as high as the one it pushes stands, it is in the picture, too.</summary>
    private const float Stage = 0.6f;

    // It waits beside him with its face to the player, turns to him as it backs up, and leaps at him from the right with its nose up.
    private static readonly (Vector3 At, Vector3 Turn) Waits = (new(1.12f, Stage, 1), new(0, 215, 0)), Ready = (new(1.35f, Stage + 0.3f, 0.8f), new(-24, 245, 0)), Hits = (new(1.02f, Stage + 0.25f, 0.9f), new(-20, 240, 0));

    /// <param name="feet">Of the one it pushes.</param>
    /// <param name="vehicles">One for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 feet, params ReadOnlySpan<Mesh> vehicles)
    {
        var root = s.Object("Pusher", at: feet);
        s.Put("Stage", PusherArt.Stage(Stage), Paints.Matte, root);
        var car = s.Object(Car, root, Waits.At, Waits.Turn, new Vector3(Size));
        HitObjects.Put(s, car, Paints.Gloss, vehicles);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("push")
            .Move(Car, (0, Waits.At), (Meets * 0.5f, Ready.At), (Meets, Hits.At), (Meets + 0.2f, Ready.At))
            .Turn(Car, (0, Waits.Turn), (Meets * 0.5f, Ready.Turn), (Meets, Hits.Turn), (Meets + 0.2f, Ready.Turn)));
        var opening = root.Add<AnimationBeginningGame>();
        (opening.animation, opening.actionTime, opening.clipType, opening.onJumpEventDelay) = (clips, Meets, ClipType.hitbyCar, 0);
        var dust = BlowBurst.Put(s, feet + new Vector3(0, 1.6f, -0.3f));
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;
    }
}
