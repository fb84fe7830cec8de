namespace GameContent;

/// <summary>Who comes down on his wheels hears it, reads it, and is pushed on; the roof has only cost him.</summary>
internal sealed class CleanLanding : Component
{
    /// <summary>Of the roof's way, upward.</summary>
    private const float Upright = 0.7f;

    /// <summary>Seconds in the air before a landing is worth a word, and on the wheels until it has succeeded.</summary>
    private const float Flight = 0.8f, Stays = 0.12f;

    /// <summary>Metres a second.</summary>
    private const float Push = 5;

    /// <summary>Seconds for which the pipe burns.</summary>
    private const float Burning = 0.5f;

    private float _flown, _stood, _burns;

    protected override void PhysicsStep()
    {
        if (CarController.Instance is not { AfterJumpDelay: true } car || !GameManager.inGameplay || FinishTrigger.IsDone)
            return;
        if (_burns > 0 && (_burns -= Time.Delta) <= 0)
            car.boostObject.OrNone()?.SetActive(false);
        if (!car.AnyWheelsTouchingSomething)
        {
            // On its roof it does not fly either.
            _flown = car.IsOnGround ? 0 : _flown + Time.Delta;
            _stood = 0;
            return;
        }
        if (_flown < Flight)
            return;
        _stood += Time.Delta;
        if (car.Transform.Up.Y < Upright)
            _flown = 0;
        else if (_stood > Stays)
            Praise(car);
    }

    private void Praise(CarController car)
    {
        _flown = 0;
        _burns = Burning;
        car.MyVelocity += new Vector2(Push, 0);
        car.boostObject.OrNone()?.SetActive(true);
        TapAnswer.Say(TapTiming.Perfect);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
