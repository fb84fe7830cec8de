namespace GameContent;

/// <summary>A vehicle waits behind the one who stands there, backs up at a tap and drives into him.</summary>
internal static class Pusher
{
    private const float Meets = 0.5f;
    private const string Car = "Car";

    /// <summary>Of a real one: whoever stands before it is to be seen.</summary>
    private const float Size = 0.54f;

    // Metres from its middle to his back, when it has met him, waits and has backed up.
    private const float Near = 1.6f, Waiting = 2, Far = 3.6f;

    /// <summary>Degrees: it comes from the right, too.</summary>
    private const float Aside = -72;

    /// <summary>Metres: as high as the one it pushes stands, it is in the picture, too.</summary>
    private const float Ramp = 0.6f;

    /// <param name="feet">Of the one it pushes.</param>
    /// <param name="vehicles">One for each button before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 feet, params ReadOnlySpan<Mesh> vehicles)
    {
        var root = s.Object("Pusher", at: feet, euler: new Vector3(0, Aside, 0));
        s.Put("Ramp", PusherArt.Ramp(Ramp), Paints.Matte, root);
        var car = s.Object(Car, root, At(Waiting), default, new Vector3(Size));
        HitObjects.Put(s, car, vehicles);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("push").Move(Car, (0, At(Waiting)), (Meets * 0.6f, At(Far)), (Meets, At(Near)), (Meets + 0.2f, At(Waiting))));
        var opening = root.Add<AnimationBeginningGame>();
        (opening.animation, opening.actionTime, opening.clipType, opening.onJumpEventDelay) = (clips, Meets, ClipType.hitbyCar, 0);
        var dust = BlowBurst.Put(s, feet + new Vector3(0, 1.6f, -0.3f));
        opening.OnJumpWithDelayEvent.Bind(dust, static d => d.Play());
        return opening;

        static Vector3 At(float behind) => new(0, Ramp, -behind);
    }
}
