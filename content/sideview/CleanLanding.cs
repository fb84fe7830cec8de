namespace GameContent;

/// <summary>Rewards a landing on the wheels with a word, a sound and a push forward. A landing on the roof gets nothing.</summary>
internal sealed class CleanLanding : Component
{
    /// <summary>A car counts as upright while the Y part of its up direction is at least this.</summary>
    private const float MinUprightness = 0.7f;

    /// <summary>Minimum time in the air for a landing to be rewarded, in seconds.</summary>
    private const float MinFlightTime = 0.8f;

    /// <summary>Time that the car has to stay on its wheels for the landing to count, in seconds.</summary>
    private const float MinWheelTime = 0.12f;

    /// <summary>Speed that the reward for a clean landing adds, in metres per second.</summary>
    private const float PushSpeed = 5;

    /// <summary>How long flames come out of the exhaust after a clean landing, in seconds.</summary>
    private const float FlameTime = 0.5f;

    private float _flown, _stood, _burns;

    protected override void PhysicsStep()
    {
        if (CarController.Instance is not { AfterJumpDelay: true } car || !GameManager.inGameplay || FinishTrigger.IsDone)
            return;
        if (_burns > 0 && (_burns -= Time.Delta) <= 0)
            car.boostObject.OrNone()?.SetActive(false);
        if (!car.AnyWheelsTouchingSomething)
        {
            // Don't count time in which the car slides on its roof as flight.
            _flown = car.IsOnGround ? 0 : _flown + Time.Delta;
            _stood = 0;
            return;
        }
        if (_flown < MinFlightTime)
            return;
        _stood += Time.Delta;
        if (car.Transform.Up.Y < MinUprightness)
            _flown = 0;
        else if (_stood > MinWheelTime)
            Praise(car);
    }

    private void Praise(CarController car)
    {
        _flown = 0;
        _burns = FlameTime;
        car.MyVelocity += new Vector2(PushSpeed, 0);
        car.boostObject.OrNone()?.SetActive(true);
        TapAnswer.Say(TapTiming.Perfect);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
