namespace GameContent;

/// <summary>Coins become smaller before they would stick out of the vehicle in the picture: nothing is tangled with it.</summary>
internal sealed class CoinSight : Component
{
    /// <summary>Metres from the vehicle. Farther off they are small, and show the way.</summary>
    private const float Near = 34;

    /// <summary>Of its size: what would be smaller is a crumb.</summary>
    private const float Least = 0.3f;

    // Seconds before it comes by: what it misses is gone then, or would lie beside it, as large as its wheels.
    private const float First = 0.22f;
    private const float Last = 0.05f;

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
        // Of the picture's height, a metre from the eye.
        var wide = 2 * camera.HalfHeight();
        foreach (var (coin, size) in _coins)
        {
            if (coin == null || Math.Abs(coin.Position.Z - vehicle.Position.Z) > Near || !coin.Object.Active)
                continue;
            var at = camera.WorldToViewport(coin.Position);
            var aside = Vector2.Max(Vector2.Abs(new Vector2(at.X, at.Y) - middle) - half, Vector2.Zero) * new Vector2(camera.Aspect, 1);
            var room = Math.Min(
                aside.Length() * wide * at.Z * AirCoins.Size / (AirCoins.HalfSize * size),
                Maths.InverseLerp(Last * speed, First * speed, coin.Position.Z - vehicle.Position.Z)
            );
            coin.LocalScale = new Vector3(room < Least ? 0 : size * room);
        }
    }
}
