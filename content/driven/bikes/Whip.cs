namespace GameContent;

/// <summary>
/// Who flies on his own throws himself and what is below him to a side, and back: one sees his flank. He is only seen so, and
/// flies straight on.
/// </summary>
internal sealed class Whip : Component
{
    /// <summary>Clip that he goes over to before the target, if he has it.</summary>
    public const string Strike = "Strike";

    /// <summary>Radians a second, around each axis. They never meet again in one flight.</summary>
    private static readonly Vector3 Pace = new(2.3f, 1.6f, 2.1f);

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 4.5f;

    /// <summary>Degrees, and by which he sways to each side of that.</summary>
    public Vector3 turned, sway;

    /// <summary>The same right before the target, to which he comes feet first.</summary>
    public Vector3 striking;

    /// <summary>Metres above his hips, of what he swings about.</summary>
    public float about;

    // Metres before the target.
    private const float From = 60, To = 25;

    private RagdollController _rider = null!;
    private float _part;
    private float _time;

    protected override void OnCreated() => _rider = Get<RagdollController>()!;

    protected override void LateStep()
    {
        if (_rider.physicRagdollEnabled || _rider.anim.OrNone()?.Transform is not { } seen)
        {
            Enabled = false;
            return;
        }
        if (!_rider.IsSteered || NewCarCounterManager.Instance?.CarScript is not { } bike)
            return;
        _time += Time.Delta;
        _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
        var degrees = turned + sway * new Vector3(MathF.Sin(_time * Pace.X), MathF.Sin(_time * Pace.Y), MathF.Sin(_time * Pace.Z));
        var strikes = SceneTarget.Ins.OrNone() is { } target
            ? Maths.Soften(Maths.InverseLerp(From, To, target.EndPos.Z - Transform.Position.Z))
            : 0;
        degrees = Maths.Lerp(degrees, striking, strikes);
        if (strikes > 0)
            _rider.anim.OrNone()?.CrossFade(Strike);
        // He goes on from how he sat in the saddle.
        var turn = Maths.FromEuler(Maths.Lerp(BikeGames.Flank, degrees, Maths.Soften(_part)));
        var middle = Transform.Position + about * (1 - strikes) * Vector3.UnitY;
        Show(seen, seen.Rotation, middle, turn);
        if (_rider.Get<BikeBelow>() is null || bike.inputRotationTrans.OrNone() is not { } below)
            return;
        // The wind has no say in it any more.
        bike.Get<FlyingPose>()?.isBorne = true;
        // Nor has the finger, which leaned it: it would lie on its side below who stands on it.
        Show(below, below.Parent!.Rotation, middle, turn);
    }

    private static void Show(Transform seen, Quaternion flies, Vector3 middle, Quaternion turn)
    {
        var place = middle + Vector3.Transform(seen.Position - middle, turn);
        var parent = seen.Parent!;
        seen.ShowAt(parent.ToLocal(place), Quaternion.Inverse(parent.Rotation) * turn * flies);
    }
}
