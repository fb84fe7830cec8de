namespace GameContent;

/// <summary>A driver in the air swims, reaches and kicks for all to see, while the body that flies stays as stiff as it has to be.</summary>
internal sealed class DriverFigure : SeenFlier
{
    /// <summary>How soon he takes a pose.</summary>
    private const float Pace = 9;

    /// <summary>Degrees for each metre a second to a side.</summary>
    private const float Lean = 3.2f;

    /// <summary>Metres from what he stretches out his arms for.</summary>
    private const float Reach = 13;

    public AirPoses poses = null!;

    /// <summary>Those that are seen.</summary>
    public Transform[] bones = [];

    private SkinnedMeshRenderer? _skin;
    private Transform?[] _limbs = [];
    private Worn[] _clothes = [];
    private AirLine? _line;
    private float _time;

    /// <summary>None while he is seen as he falls.</summary>
    public Transform? Hips => _skin == null ? null : bones[DriverBody.Hips];

    protected override void OnFirstFrame() => _line = Search.First<AirLine>();

    // Stands behind all that moves the camera.
    protected override void LateStep()
    {
        if (GameManager.win || RagdollController.Ins is not { isAloft: true, ragdollObject: { } body, ragdollMainRigid: { } hips } driver)
        {
            Leave();
            return;
        }
        var isNew = _skin == null;
        if (isNew)
            TakeOver(body);
        _time += Time.Delta;
        var (from, to) = PlayerInput.PointerHeld ? poses.Held : poses.Loose;
        var way = (1 - MathF.Cos(_time * MathF.Tau / poses.Period)) / 2;
        if (_line.OrNone()?.Next is { } next && next.Transform.Position.Z - hips.Position.Z < Reach)
            (from, to) = (poses.Reaching, poses.Reaching);
        var part = isNew ? 1 : 1 - MathF.Exp(-Pace * Time.Delta);
        for (var i = 0; i < bones.Length; i++)
            bones[i].LocalRotation = Maths.Slerp(bones[i].LocalRotation, Maths.FromEuler(Vector3.Lerp(from[i], to[i], way)), part);
        var turn = Maths.FromEuler(0, 0, -Lean * driver.velocity.X);
        bones[0].Parent!.SetPose((Place ?? hips.Transform.Position) - Vector3.Transform(DriverBody.Limbs[DriverBody.Hips].Joint, turn), turn);
    }

    /// <summary>His skin and what he wears go with the bones that are seen.</summary>
    private void TakeOver(SceneObject body)
    {
        _skin = body.Below<SkinnedMeshRenderer>(inactive: true);
        if (_skin == null)
            return;
        _limbs = _skin.Joints;
        _skin.Joints = bones;
        _clothes = [.. body.AllBelow<Worn>(inactive: true)];
        foreach (var piece in _clothes)
            piece.limb = bones[Array.IndexOf(_limbs, piece.limb)];
    }

    private void Leave()
    {
        if (_skin == null)
            return;
        foreach (var piece in _clothes)
            piece.limb = _limbs[Array.IndexOf(bones, piece.limb)];
        foreach (var shirt in bones[DriverBody.Hips].Children)
            if (!bones.Contains(shirt))
                shirt.SetParent(_limbs[DriverBody.Hips], keepWorld: false);
        _skin.OrNone()?.Joints = _limbs;
        _skin = null;
    }
}
