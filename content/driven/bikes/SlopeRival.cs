namespace GameContent;

/// <summary>A rival who starts together with the player and rides down the same slope.</summary>
internal sealed class SlopeRival : Rival
{
    /// <summary>Distance in which the rival sways once to both sides, in metres.</summary>
    private const float SwayLength = 40;

    /// <summary>
    /// The player slowly catches up with a rival. Once overtaken, the rival falls behind this many times as fast. When the camera looks
    /// back, he is then far enough away to fit on the screen.
    /// </summary>
    private const float FallBackFactor = 3;

    /// <summary>Points from the start to the end of the ramp.</summary>
    public Vector3[] slope = [];

    /// <summary>The rival's sideways distance from the ramp's middle, in metres.</summary>
    public float lane;

    /// <summary>The rival's distance ahead of the player at the start, in metres.</summary>
    public float lead;

    /// <summary>Distance down the ramp at which the player catches up with the rival, in metres.</summary>
    public float caught;

    /// <summary>How far the rival sways to each side, in metres.</summary>
    public float sway;

    private float _start, _speed;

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
        var rival = Put<SlopeRival>(s, parent, slope[0] + new Vector3(lane, 0, 0), bike, BikeRider.Seated);
        rival.slope = slope;
        rival.lane = lane;
        rival.lead = lead;
        rival.caught = caught;
        rival.sway = sway;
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
            at.Z += _speed * Time.Delta;
        else
        {
            var left = lead * (1 - (z - _start) / caught);
            _speed = player.Rigid.Velocity.Z;
            at.Z = Math.Max(at.Z, z + (left < 0 ? left * FallBackFactor : left));
        }
        at.X = lane + sway * MathF.Sin(at.Z * MathF.Tau / SwayLength);
        at.Y = GroundAt(at.Z);
        Rider.Position = at;
        Rider.Rotation = Maths.LookRotation(new Vector3(0, GroundAt(at.Z + 1) - GroundAt(at.Z - 1), 2));
        if (at.Z >= slope[^1].Z)
            ThrowOff(new Vector3(0, ThrowUp, _speed));
    }

    protected override float GroundAt(float z) => z > slope[^1].Z + 1 ? 0 : Maths.OnLine(slope, z).Y;
}
