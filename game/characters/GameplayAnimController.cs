namespace Game;

/// <summary>
/// Moves the vehicle through a level by one long animation. The vehicle is attached to the animated object until take-off. With more
/// upgrades, the animation plays faster.
/// </summary>
public sealed class GameplayAnimController : BehaviourSingleton<GameplayAnimController>
{
    /// <summary>Length of the animation for which the speeds were tuned, in seconds.</summary>
    public const float defAnimLenght = 16.633f;

    private const float SpeedReached = 0.025f;

    /// <summary>Playback starts at this time in the clip, in seconds.</summary>
    public float startTime;
    public ClipPlayer? gameAnim;
    public string gameAnimName = "Scene";

    /// <summary>Whether the animated object faces against the direction of travel.</summary>
    public bool forwardIsBack;

    /// <summary>Parent under which the vehicle is loaded.</summary>
    public Transform? playerParent;
    public Vector3 playerSpawnLocalPos;
    public int minUpgrade;
    public int maxUpgrade = 10;

    /// <summary>Speed of the animation, depending on the fraction of upgrades bought (0 to 1).</summary>
    public Curve speedCurve = Curve.Line(0, 0.1f, 1, 2);

    /// <summary>How fast the animation reaches its speed, depending on the fraction of upgrades bought (0 to 1).</summary>
    public Curve accelerationCurve = Curve.Line(0, 3, 1, 15);

    private readonly SmoothedMotion _player = new();
    private readonly SmoothedMotion _gameplay = new();
    private Transform? playerObject;
    private float gameAnimLength;
    private bool isGameplaySpeedIncreased;
    private float gameplayTargetSpeed;
    private float gameplayTargetAcceleration;

    public static event Action? OnPlayerStartEvent;
    public static event Action? OnPlayerStopEvent;

    public float gameplayAnimSpeed { get; private set; }

    public float GameplayAnimSpeed => gameplayAnimSpeed;

    public bool IsEnabled => Enabled;

    public bool IsGameplaySpeedChanging => isGameplaySpeedIncreased;

    public Vector3 PlayerVelocity => _player.Velocity;

    public Vector3 PlayerLocalVelocity => _player.LocalVelocity;

    public Vector3 PlayerAngularVelocity => _player.AngularVelocity;

    public Vector3 GameplayVelocity => _gameplay.Velocity;

    public Vector3 GameplayLocalVelocity => _gameplay.LocalVelocity;

    public Vector3 GameplayAngularVelocity => _gameplay.AngularVelocity;

    private ClipState? Course => gameAnim.OrNone()?[gameAnimName];

    protected override void OnCreated()
    {
        base.OnCreated();
        if (playerParent == null)
            playerParent = Transform;
        if (gameAnim == null)
            gameAnim = Get<ClipPlayer>();
        ShowStart();
        NewCarCounterManager.Instance?.UpdateTemplateLoaderParent(playerParent, playerSpawnLocalPos, true);
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart += GameplayStart;
            game.OnGameplayStop += GameplayStop;
        }
        JumpTrigger.OnAfterJumpEvent += GameplayStop;
        Enabled = false;
    }

    private void ShowStart()
    {
        if (gameAnim == null)
            return;
        gameAnim.PlayAutomatically = false;
        if (Course is not { } course)
            return;
        gameAnimLength = course.Length;
        course.Time = startTime;
        gameAnim.Play(gameAnimName);
        gameAnim.Sample();
        gameAnim.Stop();
    }

    protected override void OnDestroyed()
    {
        NewCarCounterManager.SelectedCarEvent -= SelectedCar;
        if (NewCarCounterManager.Instance is { } roster)
            roster.UpdateTemplateLoaderParent(roster.Transform, default, false);
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart -= GameplayStart;
            game.OnGameplayStop -= GameplayStop;
        }
        JumpTrigger.OnAfterJumpEvent -= GameplayStop;
    }

    public void SelectedCar(CarSettings car) => playerObject = NewCarCounterManager.Instance?.CarScript?.Transform;

    private static int UpgradeLevel => Maths.Round(CarParameterManager.Instance?.AvgUpgradesLvl ?? 0);

    private float ShareOf(int upgrade) => (float)(upgrade - minUpgrade) / (maxUpgrade - minUpgrade);

    public float GetAnimationSpeed() => GetAnimationSpeed(UpgradeLevel);

    public float GetAnimationSpeed(int upgrade) => speedCurve.At(ShareOf(upgrade)) * gameAnimLength / defAnimLenght;

    public float GetAnimationAcceleration() => GetAnimationAcceleration(UpgradeLevel);

    public float GetAnimationAcceleration(int upgrade) => accelerationCurve.At(ShareOf(upgrade));

    /// <summary>Converts a vector from the vehicle's local space to world space.</summary>
    public Vector3 ConvertLocalToPlayerWordVector(Vector3 vector) => (playerObject.OrNone() ?? Transform).DirectionToWorld(vector);

    public void GameplayStart()
    {
        if (playerObject == null && playerParent.OrNone() is { ChildCount: > 0 } parent)
            playerObject = parent.Child(parent.ChildCount - 1);
        gameplayTargetSpeed = GetAnimationSpeed();
        gameplayTargetAcceleration = GetAnimationAcceleration();
        gameplayAnimSpeed = 0;
        if (Course is { } course)
        {
            course.Time = startTime;
            course.Speed = 0;
            gameAnim.OrNone()?.Play(gameAnimName);
        }
        if (playerObject != null)
            _player.Begin(playerObject);
        _gameplay.Begin(Transform);
        isGameplaySpeedIncreased = true;
        Enabled = true;
        OnPlayerStartEvent?.Invoke();
    }

    /// <summary>Stops moving the vehicle by the animation. Called at take-off or at the end of the run, whichever comes first.</summary>
    public void GameplayStop()
    {
        if (!Enabled)
            return;
        isGameplaySpeedIncreased = false;
        gameAnim.OrNone()?.Stop();
        Enabled = false;
        OnPlayerStopEvent?.Invoke();
    }

    protected override void FrameStep()
    {
        var delta = Time.Delta;
        if (isGameplaySpeedIncreased)
            SpeedUp(delta);
        if (playerObject != null)
            _player.Measure(playerObject, delta);
        _gameplay.Measure(Transform, delta, forwardIsBack);
    }

    private void SpeedUp(float delta)
    {
        if (Math.Abs(gameplayTargetSpeed - gameplayAnimSpeed) < SpeedReached)
        {
            gameplayAnimSpeed = gameplayTargetSpeed;
            isGameplaySpeedIncreased = false;
        }
        else
        {
            gameplayAnimSpeed = Maths.Lerp(gameplayAnimSpeed, gameplayTargetSpeed, delta * gameplayTargetAcceleration);
        }
        if (Course is { } course)
            course.Speed = gameplayAnimSpeed;
    }
}
