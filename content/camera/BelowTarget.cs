namespace GameContent;

/// <summary>Who has flown under the target sees how far above him it is, and arrows that point there, until the result is shown.</summary>
internal sealed class BelowTarget : CameraControl
{
    /// <summary>Both in one picture.</summary>
    private static readonly Shot Both = new(new(2.3f, 1.9f, -7.4f), new(0.5f, 4.3f, 6), 92, 3);

    /// <summary>The same of somebody on foot: next to a target as large as a house he would be a dot. He lies above the distance.</summary>
    private static readonly Shot WithHero = new(new(1.5f, 2.6f, -9), new(0, 4.4f, 6), 86);

    /// <summary>Metres before the target in which height was all that he lacked.</summary>
    private const float Near = 30;

    /// <summary>Metres before the target where nothing hides the arrows: he may have broken through what stands below it.</summary>
    private const float BeforeWall = 6;

    private const float Rate = 1.3f;

    /// <summary>Of the arrows, from his middle.</summary>
    private const float Middle = 3.5f;

    /// <summary>The same, to the right: the driver stands on the roof, and is not to be crossed out.</summary>
    private const float Beside = 3.4f;

    public CameraMove rig = null!;
    public SceneObject arrows = null!;

    /// <summary>Nobody sits in a vehicle.</summary>
    public bool isOnFoot;

    private readonly PrefsValue _steering = new("steeringLessons", 0);
    private Vector3 _at;
    private float _part;

    // What was seen before: the rig goes elsewhere at once when all is decided.
    private Vector3 _place;
    private Quaternion _turn;
    private float _view;

    public bool IsShown => _part > 0;

    private Shot Seen => isOnFoot ? WithHero : Both;

    public static void AddTo(SceneBuilder s, CameraMove rig, bool isOnFoot = false)
    {
        var view = rig.Object.Add<BelowTarget>();
        view.rig = rig;
        view.isOnFoot = isOnFoot;
        view.arrows = s.Object("TooLow");
        view.arrows.Transform.LocalScale = new Vector3(isOnFoot ? 0.5f : 1);
        var look = s.Put("Arrows", AirThings.Up, Paints.Shining, view.arrows).WithoutShadow().Add<Swaying>();
        look.reach = new Vector3(0, 0.5f, 0);
        look.period = 0.7f;
        view.arrows.SetActive(false);
    }

    public override CameraOrder Order => CameraOrder.BelowTarget;

    // Has the last word about the camera.
    public override void CameraStep()
    {
        var eye = rig.Cam.Transform;
        if (GameManager.win || rig.cameraState != CameraMove.State.finish || rig.target.OrNone() is not { } hero)
        {
            Remember();
            return;
        }
        var isPaged = BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true;
        if (_part == 0)
        {
            if (isPaged || SceneTarget.Ins.OrNone() is not { } target || !IsBelow(hero.Position, target))
            {
                Enabled = false;
                return;
            }
            _at = hero.Position with { Z = Math.Min(hero.Position.Z, target.EndPos.Z - BeforeWall) };
            arrows.Transform.Position = _at + (isOnFoot ? new Vector3(0, 0.7f * Middle, 0) : new Vector3(Beside, Middle, 0));
            // Whoever has met nothing that told it reads the same on the page.
            if (target.MissedBy == default)
                target.MissedBy = new Vector2(0, hero.Position.Y - EdgeOf(target));
            // What carries him higher hangs beside the middle: the next flight tells once more how he gets there.
            _steering.ValueInt = Math.Min(_steering.ValueInt, 1);
        }
        _part = Maths.MoveTowards(_part, isPaged ? 0 : 1, Rate * Time.RealDelta);
        // From near by they would hide him.
        arrows.SetActive(_part > 0.5f && !isPaged);
        var part = Maths.Soften(_part);
        if (isPaged)
            Remember();
        // There is no cut that would have to be hidden.
        rig.SetBlackScreen(false);
        (eye.Position, eye.Rotation) = (Maths.Lerp(_place, _at + Seen.Eye, part), Maths.Slerp(_turn, Seen.Rotation, part));
        rig.Cam.Zoom = rig.Cam.ZoomTo(Maths.Lerp(_view, Seen.View, part));
    }

    private void Remember()
    {
        var eye = rig.Cam.Transform;
        _place = eye.Position;
        _turn = eye.Rotation;
        _view = rig.Cam.ShownView();
    }

    private static bool IsBelow(Vector3 place, SceneTarget target) =>
        target.EndPos.Z - place.Z is > -4 and < Near && place.Y < EdgeOf(target);

    /// <summary>The lower one.</summary>
    private static float EdgeOf(SceneTarget target) => Bullseye.MiddleOf(target).Y - Bullseye.Size / 2 * target.Transform.LocalScale.Y;
}
