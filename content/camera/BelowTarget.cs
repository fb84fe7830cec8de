namespace GameContent;

/// <summary>
/// When a run ends below the target, shows the vehicle, the target and arrows that point up to the target, until the result is shown.
/// </summary>
internal sealed class BelowTarget : CameraControl
{
    /// <summary>Shot that shows a vehicle together with the target above it.</summary>
    private static readonly Shot VehicleShot = new(new(2.3f, 1.9f, -7.4f), new(0.5f, 4.3f, 6), 92, 3);

    /// <summary>
    /// Shot of a hero without a vehicle. The camera is close, because the hero would otherwise be a dot beside a target as large as a
    /// house. He appears above the distance label.
    /// </summary>
    private static readonly Shot HeroShot = new(new(1.5f, 2.6f, -9), new(0, 4.4f, 6), 86);

    /// <summary>If a run ends farther before the target than this, in metres, it failed because it was too short, not too low.</summary>
    private const float MaxDistance = 30;

    /// <summary>
    /// Distance between the arrows and the target, in metres, if the vehicle has broken through the wall below the target. Closer to the
    /// target, the wall would hide the arrows.
    /// </summary>
    private const float BeforeBackstop = 6;

    private const float BlendRate = 1.3f;

    /// <summary>How fast the camera follows a vehicle that falls down at the target, per second.</summary>
    private const float FallRate = 6;

    /// <summary>Height of the arrows above the vehicle, in metres.</summary>
    private const float ArrowsHeight = 3.5f;

    /// <summary>
    /// Distance of the arrows to the right of the vehicle, in metres. The arrows must not cover the driver on the vehicle's roof.
    /// </summary>
    private const float ArrowsToSide = 3.4f;

    public CameraMove rig = null!;
    public SceneObject arrows = null!;

    /// <summary>Whether the camera follows a hero without a vehicle.</summary>
    public bool isOnFoot;

    private readonly PrefsValue _steering = new("steeringLessons", 0);
    private Vector3 _place;
    private float _blend;

    // Where the camera was in the last frame. The rig jumps elsewhere when the run ends, but this view starts from the remembered place.
    private Vector3 _rememberedPosition;
    private Quaternion _rememberedRotation;
    private float _rememberedView;

    public bool IsShown => _blend > 0;

    private Shot ShownShot => isOnFoot ? HeroShot : VehicleShot;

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

    public override void CameraStep()
    {
        var cameraTransform = rig.Cam.Transform;
        if (GameManager.win || rig.cameraState != CameraMove.State.finish || rig.target.OrNone() is not { } hero)
        {
            Remember();
            return;
        }
        var isResultShown = BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true;
        if (_blend == 0)
        {
            if (isResultShown || SceneTarget.Ins.OrNone() is not { } target || !IsBelow(hero.Position, target))
            {
                Enabled = false;
                return;
            }
            _place = hero.Position with { Z = Math.Min(hero.Position.Z, target.EndPos.Z - BeforeBackstop) };
            arrows.Transform.Position =
                _place + (isOnFoot ? new Vector3(0, 0.7f * ArrowsHeight, 0) : new Vector3(ArrowsToSide, ArrowsHeight, 0));
            // The result screen needs to show by how much the run was too low, even if nothing was hit.
            if (target.MissedBy == default)
                target.MissedBy = new Vector2(0, hero.Position.Y - EdgeOf(target));
            // Lets the next flight show the steering hint once more.
            _steering.ValueInt = Math.Min(_steering.ValueInt, 1);
        }
        _place.Y = Maths.Lerp(_place.Y, Math.Min(_place.Y, hero.Position.Y), FallRate * Time.Delta);
        _blend = Maths.MoveTowards(_blend, isResultShown ? 0 : 1, BlendRate * Time.RealDelta);
        // Shows the arrows only in the second half of the blend. Earlier, they would hide the vehicle.
        arrows.SetActive(_blend > 0.5f && !isResultShown);
        var part = Maths.Soften(_blend);
        if (isResultShown)
            Remember();
        // The camera rig would black out the screen while it jumps to another place. This view doesn't show that jump, so the screen stays
        // visible.
        rig.SetBlackScreen(false);
        // Moves only the mount. The camera must keep its place on the mount, because the next view continues from that place.
        var mount = cameraTransform.Parent!;
        mount.Rotation = Maths.Slerp(_rememberedRotation, ShownShot.Rotation, part) * Quaternion.Inverse(cameraTransform.LocalRotation);
        mount.Position += Maths.Lerp(_rememberedPosition, _place + ShownShot.Position, part) - cameraTransform.Position;
        rig.Cam.Zoom = rig.Cam.ZoomTo(Maths.Lerp(_rememberedView, ShownShot.View, part));
    }

    private void Remember()
    {
        var cameraTransform = rig.Cam.Transform;
        _rememberedPosition = cameraTransform.Position;
        _rememberedRotation = cameraTransform.Rotation;
        _rememberedView = rig.Cam.ShownView();
    }

    private static bool IsBelow(Vector3 place, SceneTarget target) =>
        target.EndPos.Z - place.Z is > -4 and < MaxDistance && place.Y < EdgeOf(target);

    /// <summary>Height of the target's lower edge.</summary>
    private static float EdgeOf(SceneTarget target) => Bullseye.MiddleOf(target).Y - Bullseye.Size / 2 * target.Transform.LocalScale.Y;
}
