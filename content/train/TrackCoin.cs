namespace GameContent;

/// <summary>
/// A coin above the rails, which the train collects. Longer trains get a larger reward for it. The coin reappears when the train has left.
/// </summary>
internal sealed class TrackCoin : Component
{
    /// <summary>The part of the reward that doesn't depend on the train's length, in coins.</summary>
    private const int BaseReward = 4;

    /// <summary>Each railcar behind the engine adds this many coins to the reward.</summary>
    private const int RewardPerRailcar = 2;

    /// <summary>The engine collects the coin within this distance, in metres.</summary>
    private const float CollectDistance = 3.2f;

    /// <summary>The coin reappears when the engine is this far away, in metres.</summary>
    private const float ReturnDistance = 60;

    /// <summary>
    /// Height of the visible coin above the component's own position, in metres. The engine passes below the coin, which never hides the
    /// engine's face.
    /// </summary>
    private const float HeightAbove = 3.9f;

    /// <summary>Coins less than this many metres behind the engine count as collected, so that none hangs over the railcars.</summary>
    private const float TrainLength = 25;

    /// <summary>
    /// When the camera is in front of the train, nearby coins would fill the frame. So this view hides all coins whose distance from the
    /// engine is between this value and <see cref="TrainLength"/>, in metres.
    /// </summary>
    private const float VisibleWithin = 5.5f;

    private bool _isTaken;

    public SceneObject coin = null!;
    public ParticlesEnabler glitter = null!;

    public static void Build(SceneBuilder s, SceneObject root, Vector3 at, int number)
    {
        var place = s.Object("Coin", root, at);
        var instance = place.Add<TrackCoin>();
        instance.coin = s.Put(
            "Model",
            Things.Coin,
            Paints.Gold,
            place,
            new Vector3(0, HeightAbove, 0),
            new Vector3(0, number * 24, 0),
            1.15f
        );
        var turn = instance.coin.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 2.5f;
        instance.glitter = EffectLooks.Glitter(s.Object("Glitter", place, new Vector3(0, HeightAbove, 0))).Object.Add<ParticlesEnabler>();
    }

    protected override void FrameStep()
    {
        if (TrainGameManager.Instance?.mainTrain.OrNone() is not { railcars: [var engine, ..] cars })
            return;
        var toCoin = Transform.Position - engine.trans.Position;
        var distance = toCoin.Length();
        if (cars.Count > 1 && !_isTaken && distance < CollectDistance)
        {
            _isTaken = true;
            glitter.EnableParticles();
            SfxManager.Instance?.PlaySound(ClipType.pickupCoinShort);
            TrainCoinsManager.Instance?.AddCoins(BaseReward + RewardPerRailcar * (cars.Count - 1));
        }
        else if (distance > ReturnDistance)
        {
            _isTaken = false;
        }
        else if (distance < TrainLength && Vector3.Dot(toCoin, engine.trans.Forward) < 0)
        {
            _isTaken = true;
        }
        var isInFrontOfCamera = distance is > VisibleWithin and < TrainLength && TrainCamera.Instance is { currentCameraSettingsIndex: 0 };
        coin.SetActive(cars.Count > 1 && !_isTaken && !isInFrontOfCamera);
    }
}
