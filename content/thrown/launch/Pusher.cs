namespace GameContent;

/// <summary>A vehicle that waits beside a character. When the player taps, the vehicle backs up and drives into him.</summary>
internal static class Pusher
{
    /// <summary>Time from the player's tap until the character is hit, in seconds.</summary>
    private const float HitTime = 0.19f;

    private const string Car = "Car";

    /// <summary>Time from the hit until the vehicle begins to leave, in seconds.</summary>
    private const float StayTime = 0.2f;

    /// <summary>Time from the hit until the vehicle can no longer be seen, in seconds.</summary>
    private const float LeaveTime = 0.42f;

    /// <summary>
    /// Scale of the vehicle that pushes the character. It is smaller than a real vehicle, so that it doesn't hide the character.
    /// </summary>
    private const float Scale = 0.43f;

    /// <summary>
    /// Height of the platform under the vehicle, in metres. It raises the vehicle to the character's height, so that the camera
    /// shows both.
    /// </summary>
    private const float StageHeight = 0.6f;

    /// <summary>How fast the platform under the vehicle sinks after the throw: the value of <see cref="DroppingStand.dropRate"/>.</summary>
    private const float StageDropRate = 1;

    /// <summary>Place and rotation of the vehicle while it waits beside the character, with its front toward the camera.</summary>
    private static readonly (Vector3 At, Vector3 Turn) Waiting = (new(1.2f, StageHeight + 0.16f, 1), new(-15, 234, 0));

    /// <summary>Place and rotation of the vehicle when it has backed up and turned to the character.</summary>
    private static readonly (Vector3 At, Vector3 Turn) Ready = (new(1.35f, StageHeight + 0.3f, 0.8f), new(-24, 245, 0));

    /// <summary>Place and rotation of the vehicle when it hits the character from the right, with its nose up.</summary>
    private static readonly (Vector3 At, Vector3 Turn) AtHit = (new(1.02f, StageHeight + 0.25f, 0.9f), new(-20, 240, 0));

    /// <summary>The vehicle's final place, outside the frame. It gets there before the camera follows the character.</summary>
    private static readonly (Vector3 At, Vector3 Turn) Gone = (new(6, StageHeight + 0.6f, -0.4f), new(-10, 200, 24));

    /// <param name="feet">Position of the character's feet.</param>
    /// <param name="vehicles">The vehicles to choose from, one for each button that is shown before the run.</param>
    public static AnimationBeginningGame Put(SceneBuilder s, Vector3 feet, params ReadOnlySpan<Mesh> vehicles)
    {
        var root = s.Object("Pusher", at: feet);
        s.Put("Stage", PusherArt.Stage(StageHeight), Paints.Matte, root).Add<DroppingStand>().dropRate = StageDropRate;
        var car = s.Object(Car, root, Waiting.At, Waiting.Turn, new Vector3(Scale));
        // The engine shakes the vehicle.
        var look = s.Object("Look", car);
        var shaking = look.Add<Swaying>();
        shaking.reach = new Vector3(0, 0.09f, 0);
        shaking.turn = new Vector3(5, 0, 2);
        shaking.period = 0.4f;
        HitObjects.Put(s, look, Paints.Gloss, vehicles);
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(
            new AnimationClip("push")
                .Move(
                    Car,
                    (0, Waiting.At),
                    (HitTime * 0.5f, Ready.At),
                    (HitTime, AtHit.At),
                    (HitTime + StayTime, Ready.At),
                    (HitTime + LeaveTime, Gone.At)
                )
                .Turn(
                    Car,
                    (0, Waiting.Turn),
                    (HitTime * 0.5f, Ready.Turn),
                    (HitTime, AtHit.Turn),
                    (HitTime + StayTime, Ready.Turn),
                    (HitTime + LeaveTime, Gone.Turn)
                )
        );
        var opening = root.Add<AnimationBeginningGame>();
        opening.animation = clips;
        opening.actionTime = HitTime;
        opening.clipType = ClipType.hitbyCar;
        opening.onJumpEventDelay = 0;
        var burst = LaunchBurst.Put(s, feet + new Vector3(0, 1.6f, -0.3f));
        opening.OnJumpWithDelayEvent.Bind(burst, static d => d.Play());
        return opening;
    }
}
