namespace GameContent;

/// <summary>
/// The last metres before a target that he is going to hit: the eye stays where it sees all of that, and he is seen as large
/// before it as on his way.
/// </summary>
internal sealed class Approach : CameraControl
{
    /// <summary>From the target's front to the eye, for one of the usual size.</summary>
    private static readonly Vector3 Stand = new(1.2f, -1.5f, -18.5f);

    /// <summary>Above the target's middle, what the eye looks at.</summary>
    private const float Above = -1.6f;

    private const float View = 74;

    /// <summary>Metres before the eye's place.</summary>
    private const float Near = 24;

    /// <summary>To the right of the eye, above and ahead of it: where he is seen then.</summary>
    private static readonly Vector3 InPicture = new(-0.36f, -0.6f, 3);

    /// <summary>Of the way there and back, each second in real time.</summary>
    private const float Rate = 2.2f;

    public CameraMove rig = null!;

    private float _part;

    /// <summary>Where his hips are to be seen, if not where they are.</summary>
    public Vector3? Place { get; private set; }

    public static Approach AddTo(CameraMove rig)
    {
        var approach = rig.Object.Add<Approach>();
        approach.rig = rig;
        return approach;
    }

    public override CameraOrder Order => CameraOrder.Approach;

    public override void CameraStep()
    {
        Place = null;
        // The winner is seen from elsewhere.
        if (GameManager.win)
        {
            if (_part > 0 && SceneTarget.Ins.OrNone()?.shatterParent.OrNone() is { } burst)
                KeepWhole(burst, false);
            _part = 0;
            return;
        }
        if (SceneTarget.Ins.OrNone() is not { } target || rig.target.OrNone() is not { } hero)
            return;
        var size = target.Transform.Scale.Y;
        var middle = Bullseye.MiddleOf(target);
        var stand = middle + Stand * size;
        var isNow = IsNow(middle, size, stand.Z - Near);
        _part = Maths.MoveTowards(_part, isNow ? 1 : 0, Rate * Time.RealDelta);
        if (target.shatterParent.OrNone() is { } pieces)
            KeepWhole(pieces, isNow);
        if (_part == 0)
            return;
        var camera = rig.Cam;
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var part = Maths.Soften(_part);
        var seen = Vector3.Transform(hero.Position - eye.Position, Quaternion.Inverse(eye.Rotation));
        var place = Maths.Lerp(eye.Position, stand with { Z = Math.Min(eye.Position.Z, stand.Z) }, part);
        var turn = Maths.Slerp(eye.Rotation, Maths.LookRotation(middle + new Vector3(0, Above * size, 0) - place), part);
        mount.Rotation = turn * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place - eye.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, camera.ZoomTo(View), part);
        Place = place + Vector3.Transform(Maths.Lerp(seen, InPicture, part), turn);
    }

    /// <summary>No piece makes way for him: he is not seen behind them.</summary>
    private static void KeepWhole(Transform pieces, bool isWhole)
    {
        if (pieces.Get<ClearView>() is not { } clear || clear.Enabled != isWhole)
            return;
        clear.Enabled = !isWhole;
        foreach (var piece in pieces.Children)
            piece.Get<Renderer>()?.Enabled = true;
    }

    private static bool IsNow(Vector3 middle, float size, float from)
    {
        if (RagdollController.Ins is not { } hero || !(hero.IsSteered || hero.isAloft) || hero.position.Z < from)
            return false;
        var way = middle - hero.position;
        var miss = way - hero.velocity * (way.Z / Math.Max(hero.velocity.Z, 1));
        return way.Z > 0 && new Vector2(miss.X, miss.Y).Length() < Bullseye.Size / 2 * size;
    }
}
