namespace Game;

/// <summary>
/// An alternative way to spin the side-view car in the air: the player touches the left or right half of the screen. Two settings are kept
/// between levels. They determine whether the car can spin in both directions, and whether a touch pushes it once or for as long as the
/// finger stays down.
/// </summary>
public sealed class CarTouchTypes : Component
{
    private static CarTouchTypes? _instance;

    /// <summary>Spin per tap, in degrees per second.</summary>
    public float onceAngularVelValue = 5;

    /// <summary>Spin that is added in each physics step.</summary>
    public float loopAngularVelValue = 0.5f;

    // Objects that are visible depending on the player's settings: when the car can spin in both directions, when each touch spins it once,
    // and when a touch spins it steadily.
    public SceneObject?[] bothDirectionsObjects = [];
    public SceneObject?[] touchOnceObjects = [];
    public SceneObject?[] touchLoopObjects = [];

    private CarController? car;

    /// <summary>True until the finger is lifted after take-off. A finger that was already down at take-off must not spin the car.</summary>
    private bool waitForTouchUp = true;

    private bool isInputDown;
    private bool isInputHeld;

    public static CarTouchTypes? Instance => SceneSingleton.Find(ref _instance);

    public static bool IsBothDirections { get; private set; }

    public static bool IsTouchOnce { get; private set; } = true;

    public static float OnceAngularVelValue => Instance?.onceAngularVelValue ?? 0;

    public static float LoopAngularVelValue => Instance?.loopAngularVelValue ?? 0;

    protected override void OnCreated()
    {
        _instance = this;
        ShowSetting();
        Enabled = false;
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
        LevelSelectController.InitializedEvent += LevelControllerInitialized;
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        LevelSelectController.InitializedEvent -= LevelControllerInitialized;
    }

    private void ShowSetting()
    {
        bothDirectionsObjects.SetActive(IsBothDirections);
        touchOnceObjects.SetActive(IsTouchOnce);
        touchLoopObjects.SetActive(!IsTouchOnce);
    }

    public void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects) => LevelControllerInitialized();

    public void LevelControllerInitialized()
    {
        if (car != null)
            return;
        car = CarController.Instance;
        Enabled = car != null;
    }

    /// <param name="state">Ignored. A switch on the screen passes its new state, but this method only toggles the setting.</param>
    public void SwitchTouchBoth(bool state)
    {
        IsBothDirections = !IsBothDirections;
        ShowSetting();
    }

    public void SwitchTouchOnceLoop()
    {
        IsTouchOnce = !IsTouchOnce;
        ShowSetting();
    }

    protected override void FrameStep()
    {
        if (car == null || !car.afterJump)
            return;
        if (PlayerInput.PointerUp)
            waitForTouchUp = false;
        isInputDown = PlayerInput.PointerDown;
        isInputHeld = PlayerInput.PointerHeld;
    }

    protected override void PhysicsStep()
    {
        if (car != null && car.afterJump && car.afterJumpDelay && !car.airTimeReset && !car.AnyWheelsTouchingSomething)
            car.carRigid.AngularVelocity += Push();
        isInputDown = isInputHeld = false;
    }

    private float Push()
    {
        var isLeft = PlayerInput.PointerPosition.X < Camera.ScreenWidth / 2;
        var direction = IsBothDirections && !isLeft ? -1 : 1;
        // If only one direction is allowed, the left half of the screen spins the car once per tap, and the right half spins it steadily.
        if (IsBothDirections ? IsTouchOnce : isLeft)
            return isInputDown ? direction * onceAngularVelValue : 0;
        return (isInputHeld || isInputDown) && !waitForTouchUp ? direction * loopAngularVelValue : 0;
    }
}
