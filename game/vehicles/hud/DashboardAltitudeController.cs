using System.Globalization;
using Palvane.Localization;

namespace Game;

/// <summary>Cockpit instruments that show the vehicle's tilt, its height above the ground and a moving map.</summary>
public sealed class DashboardAltitudeController : Component
{
    private const int NearGround = 4;
    private const float TiltRate = 4;

    public Transform? zRotationIndicator;
    public Transform? yRotationIndicator;
    public Label? heightTxt;

    /// <summary>The displayed height for each metre above the ground.</summary>
    public int heightMultiplier = 10;

    /// <summary>Images that scroll when the vehicle rises and sinks.</summary>
    public RawImage[] tilingRawImageHeight = [];

    /// <summary>How far the images scroll per unit of the displayed height.</summary>
    public float heighUvMoveMultiplier = 0.1f;
    public RawImage? mapTilingImage;

    /// <summary>How far the map scrolls per metre of flight.</summary>
    public float mapUvMoveMultiplier = 0.1f;

    /// <summary>Part of the dashboard that leans with the vehicle.</summary>
    public Transform? dashboardRotateTrans;

    /// <summary>Maximum lean about each axis, in degrees.</summary>
    public Vector3 dashboardRotateClamp = new(0, 0, 4);
    public Rotate[] altitudeGaugeRotationAnim = [];

    private readonly List<RayHit> _hits = [];
    private Transform? _vehicleTrans;
    private Body? _vehicleRigid;
    private int _currentHeight;
    private int _shownHeight = int.MinValue;
    private float _height;
    private float _lastHeight;
    private float _deltaHeight;

    protected override void PhysicsStep()
    {
        if (!GameManager.inGameplay)
            return;
        if (_vehicleTrans == null)
            Init();
        if (_vehicleTrans == null || _vehicleRigid == null)
            return;
        ShowAttitude(_vehicleTrans);
        _currentHeight = GetVehicleHeight();
        ShowHeight();
        ShowMap(_vehicleRigid.Velocity * (Time.Step * mapUvMoveMultiplier));
    }

    /// <summary>Connects to the vehicle of the run. On slow devices the instruments are hidden.</summary>
    public void Init()
    {
        if (!QualityManager.HqEnabledStatic)
        {
            Enabled = false;
            return;
        }
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        _vehicleRigid = vehicle.rigid;
        _vehicleTrans = vehicle.inputRotationTrans.OrNone() ?? vehicle.rigid.Transform;
        if (_currentHeight > NearGround)
            return;
        foreach (var spinner in altitudeGaugeRotationAnim)
            spinner.OrNone()?.Enabled = true;
    }

    private void ShowAttitude(Transform vehicle)
    {
        var euler = vehicle.Euler;
        zRotationIndicator.OrNone()?.Rotation = Maths.FromEuler(0, 0, -euler.Z);
        yRotationIndicator.OrNone()?.Rotation = Maths.FromEuler(0, 0, euler.Y);
        if (dashboardRotateTrans != null)
            dashboardRotateTrans.Rotation = Maths.Lerp(
                dashboardRotateTrans.Rotation, ClampRotation(vehicle.Rotation, dashboardRotateClamp), TiltRate * Time.Step);
    }

    private void ShowHeight()
    {
        if (heightTxt != null && _currentHeight != _shownHeight)
        {
            _shownHeight = _currentHeight;
            heightTxt.Text = _currentHeight.ToString(CultureInfo.InvariantCulture);
        }
        foreach (var image in tilingRawImageHeight)
            Scroll(image, new Vector2(0, heighUvMoveMultiplier * Time.Step * _deltaHeight));
        foreach (var spinner in altitudeGaugeRotationAnim)
            spinner.OrNone()?.speerMultiplier = _deltaHeight;
    }

    private void ShowMap(Vector3 offset) => Scroll(mapTilingImage, new Vector2(offset.X, offset.Z));

    private static void Scroll(RawImage? image, Vector2 offset)
    {
        if (image == null)
            return;
        var seen = image.UvRect;
        image.UvRect = new Rect((seen.X + offset.X) % 1, (seen.Y + offset.Y) % 1, seen.Width, seen.Height);
    }

    /// <summary>Height of the vehicle above the ground or another static object below it.</summary>
    public int GetVehicleHeight()
    {
        _hits.Clear();
        if (_vehicleTrans != null)
            Casts.RayAll(_vehicleTrans.Position, -Vector3.UnitY, _hits);
        foreach (var hit in _hits)
        {
            if (hit.Body.OrNone() is not null)
                continue;
            _height = hit.Distance * heightMultiplier;
            _deltaHeight = _lastHeight - _height;
            _lastHeight = _height;
            break;
        }
        return Maths.Round(_height);
    }

    /// <summary>Limits the rotation about each axis separately, to the given degrees in both directions.</summary>
    public static Quaternion ClampRotation(Quaternion q, Vector3 bounds)
    {
        if (q.W < 0)
            q = -q;
        return Quaternion.Normalize(new Quaternion(Clamp(q.X, bounds.X), Clamp(q.Y, bounds.Y), Clamp(q.Z, bounds.Z), 1));

        float Clamp(float part, float max)
        {
            var angle = 2 * Maths.ToDegrees * MathF.Atan2(part, q.W);
            return MathF.Tan(Maths.Clamp(angle, -max, max) * 0.5f * Maths.ToRadians);
        }
    }
}
