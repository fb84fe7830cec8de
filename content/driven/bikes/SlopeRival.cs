namespace GameContent;

/// <summary>Sets out with the player, down the same slope.</summary>
internal sealed class SlopeRival : Rival
{
    /// <summary>Metres on which he sways to both sides once.</summary>
    private const float Wave = 40;

    /// <summary>How much faster he falls behind than he was caught: who looks back sees them all.</summary>
    private const float Behind = 3;

    /// <summary>From the start to the end of the ramp.</summary>
    public Vector3[] slope = [];

    /// <summary>
    /// Metres to the side, ahead of the player at the start, of the way after which that is used up, and by which he sways.
    /// </summary>
    public float lane, lead, caught, sway;

    private float _start, _pace;

    public static void Put(
        SceneBuilder s,
        SceneObject parent,
        Vector3[] slope,
        CarShape bike,
        float lane,
        float lead,
        float caught,
        float sway
    )
    {
        var one = Put<SlopeRival>(s, parent, slope[0] + new Vector3(lane, 0, 0), bike, BikeRider.Seated);
        one.slope = slope;
        one.lane = lane;
        one.lead = lead;
        one.caught = caught;
        one.sway = sway;
    }

    protected override void Ride(RearWheelDrive player)
    {
        var at = Rider.Position;
        var z = player.Rigid.Position.Z;
        if (!GameManager.inGameplay)
        {
            _start = z;
            at.Z = z + lead;
        }
        else if (player.afterJump)
            at.Z += _pace * Time.Delta;
        else
        {
            var left = lead * (1 - (z - _start) / caught);
            _pace = player.Rigid.Velocity.Z;
            at.Z = Math.Max(at.Z, z + (left < 0 ? left * Behind : left));
        }
        at.X = lane + sway * MathF.Sin(at.Z * MathF.Tau / Wave);
        at.Y = GroundAt(at.Z);
        Rider.Position = at;
        Rider.Rotation = Maths.LookRotation(new Vector3(0, GroundAt(at.Z + 1) - GroundAt(at.Z - 1), 2));
        if (at.Z >= slope[^1].Z)
            ThrowOff(new Vector3(0, Up, _pace));
    }

    protected override float GroundAt(float z) => z > slope[^1].Z + 1 ? 0 : Maths.OnLine(slope, z).Y;
}
