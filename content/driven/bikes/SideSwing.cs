namespace GameContent;

/// <summary>
/// Shows a flying rider turned to the side and swaying, so that he isn't only seen from behind. The flight itself isn't affected.
/// </summary>
internal sealed class SideSwing : Component
{
    /// <summary>Name of the animation for the last moment before the rider hits the target. Not all riders have it.</summary>
    public const string Strike = "Strike";

    /// <summary>
    /// Speed of the swaying around each axis, in radians per second. The combined movement never repeats during a flight.
    /// </summary>
    private static readonly Vector3 SwayPace = new(2.3f, 1.6f, 2.1f);

    /// <summary>How fast the rider turns his side to the camera, per second.</summary>
    private const float BlendRate = 4.5f;

    /// <summary>Distance to the target at which the rider begins to turn for the hit, in metres.</summary>
    private const float StrikeStart = 60;

    /// <summary>Distance to the target at which the rider is ready for the hit, in metres.</summary>
    private const float StrikeEnd = 25;

    /// <summary>Rotation of the rider while he flies, in degrees.</summary>
    public Vector3 turned;

    /// <summary>How far the rider sways to each side around each axis, in degrees.</summary>
    public Vector3 sway;

    /// <summary>Rotation of the rider right before the target, which he hits feet first, in degrees.</summary>
    public Vector3 striking;

    /// <summary>Height of the point around which the rider swings, in metres above his hips.</summary>
    public float pivotHeight;

    private RagdollController _rider = null!;
    private float _blend;
    private float _time;

    protected override void OnCreated() => _rider = Get<RagdollController>()!;

    protected override void LateStep()
    {
        if (_rider.physicRagdollEnabled || _rider.anim.OrNone()?.Transform is not { } seen)
        {
            Enabled = false;
            return;
        }
        if (!_rider.IsSteered)
            return;
        _time += Time.Delta;
        _blend = Maths.MoveTowards(_blend, 1, BlendRate * Time.Delta);
        var degrees = turned + sway * new Vector3(
            MathF.Sin(_time * SwayPace.X),
            MathF.Sin(_time * SwayPace.Y),
            MathF.Sin(_time * SwayPace.Z)
        );
        var strikes = SceneTarget.Ins.OrNone() is { } target
            ? Maths.Soften(Maths.InverseLerp(StrikeStart, StrikeEnd, target.EndPos.Z - Transform.Position.Z))
            : 0;
        degrees = Maths.Lerp(degrees, striking, strikes);
        if (strikes > 0)
            _rider.anim.OrNone()?.CrossFade(Strike);
        // Begin with the rotation that the bike had while the rider sat on it.
        var turn = Maths.FromEuler(Maths.Lerp(BikeGames.FlightTurn, degrees, Maths.Soften(_blend)));
        var middle = Transform.Position + pivotHeight * (1 - strikes) * Vector3.UnitY;
        var place = middle + Vector3.Transform(seen.Position - middle, turn);
        var parent = seen.Parent!;
        seen.ShowAt(parent.ToLocal(place), Quaternion.Inverse(parent.Rotation) * turn * seen.Rotation);
    }
}
