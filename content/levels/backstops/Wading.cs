namespace GameContent;

/// <summary>A shallow basin. A vehicle that lands in it throws up water and is surrounded by foam.</summary>
internal sealed class Wading : Component
{
    /// <summary>A vehicle that is higher above the water than this, in metres, counts as flying over the basin.</summary>
    private const float MaxHeightAbove = 0.6f;

    /// <summary>Size of the splash relative to one in the sea.</summary>
    private const float SplashSize = 0.7f;

    /// <summary>Time until the camera has turned to face the vehicle, in seconds.</summary>
    private const float CameraTurnTime = 0.7f;

    private static readonly Vector3 FoamSize = new(3.8f, 1, 6.4f);

    public MeshRenderer water = null!;
    public MeshRenderer foam = null!;
    public WaterCrown crown = null!;

    private Luggage _luggage = null!;
    private float _timeInWater;
    private bool _isIn;

    public static void Put(SceneBuilder s, SceneObject basin, SceneObject water)
    {
        var wading = s.Object("Wading", basin).Add<Wading>();
        wading.water = water.Get<MeshRenderer>()!;
        var foam = s.Put(
                "Foam",
                SeaThings.FoamSheet,
                ContentStore.Shared("basin foam", static () => SeaThings.FoamPaint(FoamPictures.Skirt, waves: false)),
                wading.Object
            )
            .WithoutShadow();
        foam.Transform.LocalScale = FoamSize;
        wading.foam = foam.Get<MeshRenderer>()!;
        wading.foam.Enabled = false;
        wading.crown = WaterCrown.Build(s, wading.Object);
        wading._luggage = Luggage.Build(s, Paints.Matte);
    }

    /// <returns>Height of the water's surface, or negative infinity if the place is not over the basin.</returns>
    public float SurfaceBelow(Vector3 place)
    {
        var basin = water.Bounds;
        return basin.Contains(place with { Y = basin.Center.Y }) ? basin.Max.Y : float.NegativeInfinity;
    }

    /// <summary>Tells whether the place is over the basin.</summary>
    public bool Holds(Vector3 place) => float.IsFinite(SurfaceBelow(place));

    /// <summary>Makes another splash when something jumps on the roof of a vehicle in the basin.</summary>
    public void Splash()
    {
        crown.Play(SplashSize);
        _luggage.Throw();
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        var at = RearWheelDrive.WorldPos;
        var basin = water.Bounds;
        var off = Vector3.Abs(at - basin.Center);
        foam.Enabled = off.X < basin.Extents.X && off.Z < basin.Extents.Z && at.Y < basin.Max.Y + MaxHeightAbove;
        if (!foam.Enabled)
            return;
        Transform.Position = at with { Y = basin.Max.Y + 0.04f };
        var ahead = vehicle.Transform.Forward with { Y = 0 };
        if (ahead.LengthSquared() > 0.1f)
            foam.Transform.Rotation = Maths.LookRotation(ahead);
        if (!_isIn)
            crown.Play(SplashSize);
        _isIn = true;
        if ((_timeInWater += Time.Delta) > CameraTurnTime && !GameManager.win)
            _luggage.Rise(Transform.Position);
    }
}
