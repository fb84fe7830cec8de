/*
 * Turns game events into log lines written through EventLines. Selecting a car stores its vehicle
 * and hooks its wheel and part losses. Jumps and hits update the time and count that the landing
 * and end lines use later. No event announces a landing, so FrameStep polls the vehicle for it.
 */
namespace Game;

/// <summary>Writes to the log what happens to the vehicle in a run, one line per event.</summary>
public sealed class VehicleReporter : Component
{
    private RearWheelDrive? _vehicle;
    private double _jumpTime;
    private int _hits;
    /// <summary>
    /// Lost wheels and fallen parts share this count, because both go through LosePart.
    /// </summary>
    private int _partsLost;
    private bool _landed;

    protected override void OnCreated()
    {
        NewCarCounterManager.SelectedCarEvent += Follow;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += ReportJump;
        RearWheelDrive.AdditionalEvents.OnCollisionEvent += CountHit;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += ReportEnd;
    }

    /// <summary>
    /// The events are static, so handlers left attached would still be called after this component
    /// is destroyed.
    /// </summary>
    protected override void OnDestroyed()
    {
        NewCarCounterManager.SelectedCarEvent -= Follow;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= ReportJump;
        RearWheelDrive.AdditionalEvents.OnCollisionEvent -= CountHit;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= ReportEnd;
    }

    private void Follow(CarSettings settings)
    {
        _vehicle = NewCarCounterManager.Instance?.CarScript;
        EventLines.Write("vehicle.selected", ("name", settings.name));
        if (_vehicle == null)
            return;
        _vehicle.carDamageController.OrNone()?.WheelDetachEvent += LoseWheel;
        foreach (var part in _vehicle.AllBelow<CarPart>(inactive: true))
            part.FallOffEvent.Add(() => LosePart(part.Name));
    }

    private void ReportJump()
    {
        _jumpTime = Time.Now;
        if (_vehicle != null)
            EventLines.Write("vehicle.jumped", ("speed", _vehicle.rigid.Velocity.Length()));
    }

    private void CountHit() => _hits++;

    private void LoseWheel(string name) => LosePart(name);

    private void LosePart(string name)
    {
        _partsLost++;
        EventLines.Write("vehicle.lost", ("part", name));
    }

    protected override void FrameStep()
    {
        // Braking or water contact counts as the landing, and _landed stays true, so later frames
        // write nothing. A jump at 12 s and braking at 15.5 s give an air time of 3.5.
        if (_landed || _vehicle == null || !(_vehicle.braking || _vehicle.isOnWaterHit))
            return;
        _landed = true;
        EventLines.Write("vehicle.landed", ("distance", _vehicle.currentDistance), ("air", Time.Now - _jumpTime));
    }

    private void ReportEnd()
    {
        if (_vehicle != null)
            EventLines.Write("vehicle.stopped", ("distance", _vehicle.currentDistance), ("hits", _hits), ("lost", _partsLost));
    }
}
