namespace GameContent;

/// <summary>
/// A vehicle's shadow on the disc ahead of it: it lies where he is going to hit, which the eye beside him can't tell, and
/// grows darker as he comes near.
/// </summary>
internal sealed class HitShadow : Component
{
    /// <summary>Metres before the disc.</summary>
    private const float From = 100;

    private const float Dark = 0.65f;

    /// <summary>Of a vehicle from behind, in metres.</summary>
    private static readonly Vector2 Size = new(3.4f, 2.6f);

    private SceneTarget _target = null!;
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

    protected override void OnCreated() => (_target, _paint, _spot.Enabled) = (Object.Get<SceneTarget>()!, _spot.Material!, false);

    protected override void LateStep() =>
        _spot.Enabled =
            !GameManager.win
            && NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false } vehicle
            && Lie(vehicle.Rigid);

    /// <returns>Whether he is near enough, and on his way to the disc.</returns>
    private bool Lie(Body vehicle)
    {
        var far = (Transform.Position.Z - vehicle.Position.Z) / From;
        if (far >= 1 || Bullseye.HitBy(vehicle, _target) is not { } foot)
            return false;
        var hit = foot + new Vector2(0, BullseyeHeart.HalfVehicle);
        var size = Transform.Scale.Y;
        _paint.Color = Color.Black.WithAlpha(Dark * (1 - far * far));
        _spot.Transform.LocalPosition = new Vector3(hit / size, -Bullseye.Front) + new Vector3(0, Bullseye.Middle, 0);
        _spot.Transform.LocalScale = new Vector3(Size.X, 1, Size.Y) / size;
        return hit.Length() < Bullseye.Size / 2 * size;
    }
}
