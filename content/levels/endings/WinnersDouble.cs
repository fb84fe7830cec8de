namespace GameContent;

/// <summary>
/// A winner who is seen in place of the one who has hit the target: he comes out of it whole, and lands while it still bursts
/// behind him. What the blow has thrown about goes its own way unseen, and ends the run as ever.
/// </summary>
internal sealed class WinnersDouble : Winner
{
    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Leap = new(0, 4, 10);

    /// <summary>Metres behind the target's face: there all of it is behind him, and nothing before the lens.</summary>
    private const float Through = 15;

    /// <summary>Metres from his hips down to what he lands on.</summary>
    private const float Hips = 0.9f;

    /// <summary>The same up to where the eye looks for him.</summary>
    private const float Middle = 0.65f;

    public SceneObject look = null!;

    private readonly List<Renderer> _others = [];

    /// <summary>Where the eye looks for him.</summary>
    public Vector3 Place => Feet + new Vector3(0, Middle, 0);

    /// <returns>What he looks like is put below it.</returns>
    public static SceneObject Put(SceneBuilder s, RearWheelDrive vehicle, bool rides)
    {
        var winner = s.Object("Winner", vehicle.Object).Add<WinnersDouble>();
        winner.rides = rides;
        winner.look = s.Object("Look", winner.Object);
        winner.look.SetActive(false);
        return winner.look;
    }

    protected override void OnFirstFrame()
    {
        Above<RearWheelDrive>()!.Object.AllBelow(_others, inactive: true);
        _others.RemoveAll(look.AllBelow<Renderer>(inactive: true).Contains);
    }

    protected override (Vector3 Feet, Vector3 Speed) Rise()
    {
        // He stands there already.
        Above<RearWheelDrive>()?.happyEndingObject = null;
        foreach (var other in _others)
            other.OrNone()?.Enabled = false;
        Transform.SetParent(null);
        look.SetActive(true);
        var feet = (CameraMove.Instance?.target.OrNone()?.Position ?? Transform.Position) - new Vector3(0, Hips, 0);
        return (new Vector3(feet.X, Math.Max(feet.Y, 0), Math.Max(feet.Z, (SceneTarget.Ins.OrNone()?.EndPos.Z ?? feet.Z) + Through)), Leap);
    }
}
