namespace GameContent;

/// <summary>A coin over the rails: the longer the train that comes by, the more it brings. Behind the train it is there again.</summary>
internal sealed class TrackCoin : Component
{
    /// <summary>And for each railcar that is pulled.</summary>
    private const int Worth = 4;
    private const int More = 2;

    private const float Near = 3.2f;
    private const float Far = 60;

    /// <summary>Metres over the place that takes it: the engine comes through below, with its face in the picture.</summary>
    private const float Over = 3.9f;

    /// <summary>Metres of a train: where it begins, coins would stand in its railcars.</summary>
    private const float Train = 25;

    /// <summary>Metres before the engine: farther on, up to there, coins would fill the picture of an eye that looks back at it.</summary>
    private const float Seen = 5.5f;

    private bool _isTaken;

    public SceneObject coin = null!;
    public ParticlesEnabler glitter = null!;

    public static void Build(SceneBuilder s, SceneObject root, Vector3 at, int number)
    {
        var place = s.Object("Coin", root, at);
        var one = place.Add<TrackCoin>();
        one.coin = s.Put("Model", Things.Coin, Paints.Gold, place, new Vector3(0, Over, 0), new Vector3(0, number * 24, 0), 1.15f);
        var turn = one.coin.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 2.5f;
        one.glitter = EffectLooks.Glitter(s.Object("Glitter", place, new Vector3(0, Over, 0))).Object.Add<ParticlesEnabler>();
    }

    protected override void FrameStep()
    {
        if (TrainGameManager.Instance?.mainTrain.OrNone() is not { railcars: [var engine, ..] cars })
            return;
        var way = Transform.Position - engine.trans.Position;
        var away = way.Length();
        if (cars.Count > 1 && !_isTaken && away < Near)
        {
            _isTaken = true;
            glitter.EnableParticles();
            SfxManager.Instance?.PlaySound(ClipType.pickupCoinShort);
            TrainCoinsManager.Instance?.AddCoins(Worth + More * (cars.Count - 1));
        }
        else if (away > Far)
        {
            _isTaken = false;
        }
        else if (away < Train && Vector3.Dot(way, engine.trans.Forward) < 0)
        {
            _isTaken = true;
        }
        var isInFace = away is > Seen and < Train && TrainCamera.Instance is { currentCameraSettingsIndex: 0 };
        coin.SetActive(cars.Count > 1 && !_isTaken && !isInFace);
    }
}
