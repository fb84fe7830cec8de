namespace GameContent;

/// <summary>Has leapt before the player, who comes up to him where he hangs on the way.</summary>
internal sealed class AirRival : Rival
{
    /// <summary>Of the way to that place, what he still has before him: so he is seen to fly.</summary>
    private const float Left = 0.82f;

    /// <summary>Metres below the player for each that he is ahead: the eye looks down on both, and sees him where the way leads.</summary>
    private const float Below = 0.1f;

    /// <summary>More, in metres, until the player is so near: his own wheel would hide whom he is to bump into.</summary>
    private const float Lower = 1.3f, Rises = 14;

    /// <summary>From his wheels to the middle of a rider.</summary>
    private const float Saddle = 1.3f;

    /// <summary>From afar he would be a speck.</summary>
    private const float Size = 1.5f;

    /// <summary>
    /// Metres before the place to which the player comes up to him: from there on he grows, so many metres long, from that share
    /// of his size.
    /// </summary>
    private const float Grows = 82, Growing = 24, Least = 0.6f;

    /// <summary>Metres a second once he has been passed.</summary>
    private const float Pace = 24;

    /// <summary>Nobody hangs in the air before the first leap.</summary>
    private static readonly Vector3 Hidden = new(0, -300, 0);

    /// <summary>He tumbles on before the player's eyes.</summary>
    protected override float Ahead => 1.04f;

    public static void Put(SceneBuilder s, SceneObject stop, CarShape bike)
    {
        var bump = Put<AirRival>(s, stop, default, bike, BikeRider.InFlight, Size).Get<AirThrow>()!;
        bump.lift = 3;
        bump.push = 0.04f;
    }

    protected override void Ride(RearWheelDrive player)
    {
        if (!player.afterJump)
        {
            Rider.LocalPosition = Hidden;
            return;
        }
        var at = RagdollController.Ins is { IsSteered: true } rider ? rider.position : player.Rigid.Position;
        var way = Rider.Parent!.Position - at;
        // Whoever comes after the next one is not to hide the target.
        Rider.LocalScale = new Vector3(Maths.Clamp((Grows - way.Z) / Growing, Least, 1));
        Rider.LocalPosition = new Vector3(0, -way.Z * Below - way.Y - Saddle - Lower * Maths.Clamp01(way.Z / Rises), -way.Z * Left);
        if (way.Z < 0)
            ThrowOff(new Vector3(0, 0, Pace));
    }
}
