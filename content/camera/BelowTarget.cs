namespace GameContent;

/// <summary>Who has flown under the target sees how far above him it is, and arrows that point there, until the result is shown.</summary>
internal sealed class BelowTarget : Component
{
    /// <summary>Both in one picture.</summary>
    private static readonly Shot Both = new(new(2.5f, 5.5f, -18), new(0, 6.6f, 6), 72);

    /// <summary>Metres before the target in which height was all that he lacked.</summary>
    private const float Near = 30;

    /// <summary>Metres before the target where nothing hides the arrows: he may have broken through what stands below it.</summary>
    private const float BeforeWall = 6;

    private const float Rate = 1.3f;

    /// <summary>Of the arrows, above his middle.</summary>
    private const float Middle = 3.5f;

    public CameraMove rig = null!;

    public bool IsShown => _part > 0;
    public SceneObject arrows = null!;

    private readonly PrefsValue _steering = new("steeringLessons", 0);
    private Vector3 _at;
    private float _part;

    public static void AddTo(SceneBuilder s, CameraMove rig)
    {
        var view = rig.Object.Add<BelowTarget>();
        view.rig = rig;
        view.arrows = s.Object("TooLow");
        var look = s.Put("Arrows", AirThings.Up, Paints.Shining, view.arrows).WithoutShadow().Add<Swaying>();
        (look.way, look.period) = (new Vector3(0, 0.5f, 0), 0.7f);
        view.arrows.SetActive(false);
    }

    // Has the last word about the camera.
    protected override void LateStep()
    {
        if (GameManager.win || rig.cameraState != CameraMove.State.finish || rig.target.OrNone() is not { } hero)
            return;
        var isPaged = BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true;
        if (_part == 0)
        {
            if (isPaged || SceneTarget.Ins.OrNone() is not { } target || !IsBelow(hero.Position, target))
            {
                Enabled = false;
                return;
            }
            _at = hero.Position with { Z = Math.Min(hero.Position.Z, target.EndPos.Z - BeforeWall) };
            arrows.Transform.Position = _at + new Vector3(0, Middle, 0);
            // What carries him higher hangs beside the middle: the next flight tells once more how he gets there.
            _steering.ValueInt = Math.Min(_steering.ValueInt, 1);
        }
        _part = Maths.MoveTowards(_part, isPaged ? 0 : 1, Rate * Time.RealDelta);
        // From near by they would hide him.
        arrows.SetActive(_part > 0.5f && !isPaged);
        var part = Maths.Soften(_part);
        var eye = rig.Cam.Transform;
        (eye.Position, eye.Rotation) = (Maths.Lerp(eye.Position, _at + Both.Eye, part), Maths.Slerp(eye.Rotation, Both.Rotation, part));
        rig.Cam.Zoom = Maths.Lerp(rig.Cam.Zoom, rig.Cam.ZoomTo(Both.View), part);
    }

    private static bool IsBelow(Vector3 place, SceneTarget target) =>
        target.EndPos.Z - place.Z is > -4 and < Near && place.Y < Bullseye.MiddleOf(target).Y - Bullseye.Size / 2 * target.Transform.LocalScale.Y;
}
