namespace GameContent;

/// <summary>Has leapt before the player, who comes up to him where he hangs on the way.</summary>
internal sealed class AirRival : Rival
{
    /// <summary>Of the way to that place, what he still has before him: so he is seen to fly.</summary>
    private const float Left = 0.82f;

    /// <summary>Metres above the player for each that he is ahead: both fly the same bow.</summary>
    private const float Above = 0.02f;

    /// <summary>From his wheels to the middle of a rider.</summary>
    private const float Saddle = 1.3f;

    /// <summary>From afar he would be a speck.</summary>
    private const float Size = 1.8f;

    /// <summary>Metres a second once he has been passed.</summary>
    private const float Pace = 24;

    public static void Put(SceneBuilder s, SceneObject stop, CarShape bike)
    {
        var bump = Put<AirRival>(s, stop, default, bike, BikeRider.InFlight, Size).Get<AirThrow>()!;
        (bump.lift, bump.push) = (2.5f, 0.12f);
    }

    protected override void Ride(RearWheelDrive player)
    {
        // Nobody hangs there before the first leap.
        Rider.LocalScale = new Vector3(player.afterJump ? 1 : 0);
        var at = RagdollController.Ins is { IsSteered: true } rider ? rider.position : player.Rigid.Position;
        var way = Rider.Parent!.Position - at;
        Rider.LocalPosition = new Vector3(0, way.Z * Above - way.Y - Saddle, -way.Z * Left);
        if (way.Z < 0)
            ThrowOff(new Vector3(0, 0, Pace));
    }
}
