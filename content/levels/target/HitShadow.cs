namespace GameContent;

/// <summary>
/// The vehicle's shadow on the target's disc. It shows where the vehicle is going to hit the disc, and gets darker as the vehicle comes
/// near.
/// </summary>
internal sealed class HitShadow : Component
{
    /// <summary>Distance from the disc at which the shadow appears, in metres.</summary>
    private const float VisibleWithin = 150;

    private const float Darkness = 0.9f;

    /// <summary>
    /// The value that replaces <see cref="Darkness"/> in low quality. There, colours are blended as sRGB values instead of linear light,
    /// so the same opacity would look much darker.
    /// </summary>
    private const float PlainDarkness = 0.65f;

    /// <summary>Width and height of the shadow in metres, somewhat larger than a vehicle seen from behind.</summary>
    private static readonly Vector2 Size = new(4.2f, 3.2f);

    private HitForecast _forecast = null!;
    private MeshRenderer _spot = null!;
    private Material _paint = null!;

    public static void Put(SceneBuilder s, SceneObject target)
    {
        var spot = s.Put(
                "HitShadow",
                SoftShade.Spot,
                ContentStore.Shared("hit shadow", static () => SoftShade.Make("hit shadow", Color.Black)),
                target
            )
            .WithoutShadow();
        spot.Transform.LocalRotation = Maths.FromEuler(-90, 0, 0);
        target.Add<HitShadow>()._spot = spot.Get<MeshRenderer>()!;
    }

    protected override void OnCreated()
    {
        _forecast = Get<HitForecast>()!;
        _paint = _spot.Material!;
        _spot.Enabled = false;
    }

    protected override void LateStep() =>
        _spot.Enabled =
            !GameManager.win
            && NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false, isOnWaterHit: false } vehicle
            && Place(vehicle);

    /// <returns>Whether the shadow is visible: the vehicle is near and is going to hit the disc.</returns>
    private bool Place(RearWheelDrive vehicle)
    {
        var far = (Transform.Position.Z - vehicle.Rigid.Position.Z) / VisibleWithin;
        if (far is <= 0 or >= 1 || _forecast.HitOf(vehicle) is not { } hit)
            return false;
        var size = Transform.Scale.Y;
        _paint.Color = Color.Black.WithAlpha((Quality.DrawsShadows ? Darkness : PlainDarkness) * (1 - far * far));
        _spot.Transform.LocalPosition = new Vector3(hit.X, hit.Y + BullseyeHeart.HalfVehicle / size, -Bullseye.Front);
        _spot.Transform.LocalScale = new Vector3(Size.X, 1, Size.Y) / size;
        return true;
    }
}
