namespace Game;

/// <summary>Reduces the vehicle's speed and launch power, once.</summary>
public sealed class SlowDownTrigger : SelectedCarListener
{
    private const float MinPower = 0.1f;
    private const float NoPowerLeft = 0.105f;

    // Number of slow-down volumes in the level, and the launch power that each subtracts. Calculated once per process, in the first
    // level that needs it.
    private static int AllSlowDownTrigger = -1;
    private static float calculatedDecreasePowerPercent = -1;

    public bool useVibrations;

    /// <summary>Fraction of the speed that the vehicle loses.</summary>
    public float slowDownPercent = 0.05f;

    public bool decreasePower;

    /// <summary>
    /// Sets <see cref="decreasePowerPercent"/> to 1 divided by the number of slow-down volumes in the level. A vehicle that passes through
    /// all of them has almost no launch power left.
    /// </summary>
    public bool decreaseAutoCalculate = true;

    /// <summary>Subtracted from the launch power, whose maximum is 1.</summary>
    public float decreasePowerPercent = 0.1f;

    private RearWheelDrive? rwd;
    private bool wasTriggered;

    private static float ShareOfOne
    {
        get
        {
            if (AllSlowDownTrigger < 0)
            {
                AllSlowDownTrigger = Search.All<SlowDownTrigger>().Count;
                calculatedDecreasePowerPercent = Maths.Clamp(1f / AllSlowDownTrigger, 0.001f, 0.9f);
            }
            return calculatedDecreasePowerPercent;
        }
    }

    protected override void OnFirstFrame()
    {
        if (decreasePower)
        {
            PowerIndicator.power = 1;
            if (decreaseAutoCalculate)
                decreasePowerPercent = ShareOfOne;
        }
        base.OnFirstFrame();
    }

    public override void SelectedCar(CarSettings car) => rwd = CurrentCar;

    protected override void TriggerBegan(Collider other) => Touched(other.Object);

    protected override void ContactBegan(Contact contact) => Touched(contact.Other);

    private void Touched(SceneObject other)
    {
        if (other.Layer == RearWheelDrive.CarLayerValue && other.Above<RearWheelDrive>() is not null)
            SlowDown();
    }

    public void SlowDown()
    {
        if (wasTriggered)
            return;
        wasTriggered = true;
        if (rwd == null)
            return;
        if (useVibrations)
            Vibration.PlayHeavyVibe(false);
        if (decreasePower && PowerIndicator.power > NoPowerLeft)
            PowerIndicator.power = Maths.Clamp(PowerIndicator.power - decreasePowerPercent, MinPower, 1);
        rwd.rigid.Velocity *= 1 - slowDownPercent;
        Enabled = false;
    }
}
