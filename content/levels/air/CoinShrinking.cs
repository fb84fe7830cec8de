namespace GameContent;

/// <summary>
/// Shrinks coins that would overlap the vehicle on the screen. Otherwise, players would expect the vehicle to collect them.
/// </summary>
internal sealed class CoinShrinking : Component
{
    /// <summary>
    /// Maximum distance from the vehicle at which coins shrink, in metres. Coins farther away look small anyway and show players where to
    /// steer.
    /// </summary>
    private const float MaxDistance = 34;

    /// <summary>Minimum size of a coin, as a fraction of its full size. Smaller coins are hidden.</summary>
    private const float MinSize = 0.3f;

    /// <summary>
    /// A coin begins to shrink this long before the vehicle passes it, in seconds. Otherwise missed coins would appear next to the
    /// vehicle, as large as its wheels.
    /// </summary>
    private const float ShrinkStart = 0.22f;

    /// <summary>A coin stops shrinking and disappears this long before the vehicle passes it, in seconds.</summary>
    private const float ShrinkEnd = 0.05f;

    private (Transform Place, float Size)[] _coins = [];
    private RunView? _view;

    protected override void OnFirstFrame()
    {
        _coins =
        [
            .. Search
                .All<CoinsTriggerAdd>()
                .SelectMany(static gain => gain.disableOnCollect)
                .OfType<SceneObject>()
                .Select(static coin => (coin.Transform, coin.Transform.LocalScale.X)),
        ];
        _view = CameraMove.Instance?.Get<RunView>();
    }

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || _view.OrNone() is not { Drives: true } view || Camera.Main is not { } camera
            || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false, Transform: var vehicle, Rigid: var body })
            return;
        var (low, high) = VehicleOutline.InPicture(camera, vehicle, view.Shape);
        var middle = (low + high) / 2;
        var half = (high - low) / 2;
        var speed = Math.Max(body.Velocity.Z, 1);
        // Height of the visible area at 1 metre from the camera, in metres.
        var height = 2 * camera.HalfHeight();
        foreach (var (coin, size) in _coins)
        {
            if (coin == null || Math.Abs(coin.Position.Z - vehicle.Position.Z) > MaxDistance || !coin.Object.Active)
                continue;
            var at = camera.WorldToViewport(coin.Position);
            var gap = Vector2.Max(Vector2.Abs(new Vector2(at.X, at.Y) - middle) - half, Vector2.Zero) * new Vector2(camera.Aspect, 1);
            var room = Math.Min(
                gap.Length() * height * at.Z * AirCoins.Size / (AirCoins.HalfSize * size),
                Maths.InverseLerp(ShrinkEnd * speed, ShrinkStart * speed, coin.Position.Z - vehicle.Position.Z)
            );
            coin.LocalScale = new Vector3(room < MinSize ? 0 : size * room);
        }
    }
}
