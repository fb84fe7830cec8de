namespace Game;

/// <summary>
/// Animates flowing water by moving the texture of up to three groups of renderers. All renderers of a group share one material.
/// </summary>
public sealed class WaterUVAnim : Component
{
    public Renderer[] renderers = [];
    public Renderer[] renderers2 = [];
    public Renderer[] renderers3 = [];

    /// <summary>Speed of the flow, as a fraction of the texture's size per second.</summary>
    public Vector2 speed;

    public Vector2 rendererOffset;
    public Vector2 rendererOffset2;
    public Vector2 rendererOffset3;

    // Settings for changes of the speed and for movement to the sides:
    public bool useCurve;

    /// <summary>Speed at which the curves are played.</summary>
    public float speedCurve = 1;

    /// <summary>Length of the curves below, in seconds.</summary>
    public float speedCurveLength = 1;

    /// <summary>Factor of the water's speed, over the time in seconds.</summary>
    public Curve speedAnimCurve = Curve.Flat((0, 1), (0.33f, 1.25f), (0.66f, 0.75f), (1, 1));
    public bool useCurveForX;

    /// <summary>Speed at which the water moves sideways, over the time in seconds.</summary>
    public Curve xAnimCurve = Curve.Flat((0, 0), (0.33f, 1), (0.66f, -1), (1, 0));

    // Settings for slowing the water down when a run begins:
    public bool stopOnGameplay;

    public float speedDownFactor = 1;

    /// <summary>Speed of the water after it has slowed down, sideways and forward.</summary>
    public Vector2 stopSpeedTarget;

    // Settings for water that flows faster when the vehicle does:
    public bool useVehicleSpeed;
    public bool dontSlowDown;

    /// <summary>How much faster the water flows per metre per second of the vehicle's speed.</summary>
    public float vehicleSpeedMultiplier = 1;

    /// <summary>Minimum factor of the flow's speed.</summary>
    public float minSpeed = 1;

    private readonly Material?[] _materials = new Material?[3];
    private Vector2 _uvV2;
    private float _animCurveFactor;

    /// <summary>The speed of the flow is multiplied by this factor. The faster the vehicle, the larger the factor.</summary>
    public float SpeedMultiplier
    {
        get
        {
            if (!useVehicleSpeed)
                return 1;
            var byVehicle = 1 + RearWheelDrive.Velocity.Z * vehicleSpeedMultiplier;
            if (dontSlowDown)
                minSpeed = Math.Max(minSpeed, byVehicle);
            return Math.Max(byVehicle, minSpeed);
        }
    }

    protected override void OnCreated()
    {
        if (renderers.Length > 0)
            _uvV2 = renderers[0].Material!.MainTextureOffset;
        SetMaterial(0, renderers);
        SetMaterial(1, renderers2);
        SetMaterial(2, renderers3);
    }

    private void SetMaterial(int slot, Renderer[] group)
    {
        foreach (var renderer in group)
        {
            if (_materials[slot] == null)
                _materials[slot] = renderer.Material;
            else
                renderer.SharedMaterial = _materials[slot];
        }
        Show(slot, Vector2.Zero);
    }

    private void Show(int slot, Vector2 offset)
    {
        if (_materials[slot].OrNone() is { } material)
            material.MainTextureOffset = _uvV2 + offset;
    }

    protected override void FrameStep()
    {
        var part = Time.Delta;
        if (useCurve)
        {
            _animCurveFactor = (_animCurveFactor + part * speedCurve * SpeedMultiplier) % speedCurveLength;
            var pulse = speedAnimCurve.At(_animCurveFactor);
            _uvV2 += speed * part * pulse;
            if (useCurveForX)
                _uvV2.X = xAnimCurve.At(_animCurveFactor) * pulse;
        }
        else
        {
            _uvV2 += speed * part * SpeedMultiplier;
        }
        _uvV2 = new Vector2(_uvV2.X % 1, _uvV2.Y % 1);
        Show(0, rendererOffset);
        Show(1, rendererOffset2);
        Show(2, rendererOffset3);
        if (stopOnGameplay && GameManager.inGameplay)
            SlowDown(part * speedDownFactor);
    }

    private void SlowDown(float part)
    {
        if (useCurve)
        {
            speedCurve = Maths.Lerp(speedCurve, stopSpeedTarget.X, part);
            Enabled = !Maths.NearlyEqual(speedCurve, 0);
        }
        else
        {
            speed = Maths.Lerp(speed, stopSpeedTarget, part);
            Enabled = !(Maths.NearlyEqual(speed.X, 0) && Maths.NearlyEqual(speed.Y, 0));
        }
    }
}
