namespace Game;

/// <summary>The first press of a run shoots the vehicle down the ramp.</summary>
public sealed class StartBoostForce : Component
{
    private static StartBoostForce? _instance;

    /// <summary>How strongly the first press shoots the vehicle down the ramp, in percent.</summary>
    public int power = 100;

    private RearWheelDrive? _vehicle;
    private bool _boostEnabled;
    private bool _pointerDown;

    public static StartBoostForce? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnFirstFrame()
    {
        _vehicle = NewCarCounterManager.Instance?.CarScript;
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
    }

    protected override void OnDestroyed()
    {
        NewCarCounterManager.SelectedCarEvent -= SelectedCar;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    public void SelectedCar(CarSettings settings) => _vehicle = NewCarCounterManager.Instance?.CarScript;

    public void HandleGameplayStart() => _boostEnabled = true;

    protected override void FrameStep()
    {
        if (!_boostEnabled || _pointerDown || _vehicle == null || !PlayerInput.PointerDown)
            return;
        _pointerDown = true;
        // Shoot the vehicle down the ramp only if that makes it faster. After the jump or the run, the shot would start the wreck again.
        if (GameManager.inGameplay && !_vehicle.afterJump && _vehicle.rigid.Velocity.Z < power * RearWheelDrive.SlingshotSpeed)
            DoBoost();
    }

    public void DoBoost()
    {
        _boostEnabled = false;
        _vehicle.OrNone()?.SlingshotShoot(power);
        Enabled = false;
    }
}
