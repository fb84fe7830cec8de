namespace GameContent;

/// <summary>Slows a vehicle that runs into something in the air, and shows how much speed it has lost.</summary>
internal sealed class Setback : Component
{
    private SlowDownTrigger _brake = null!;

    /// <param name="obstacle">The object that the vehicle may run into. It calls <see cref="Strike"/>.</param>
    public static Setback Put(SceneObject obstacle)
    {
        var setback = new SceneObject("Setback", obstacle).Add<Setback>();
        setback._brake = setback.Object.Add<SlowDownTrigger>();
        setback._brake.useVibrations = true;
        return setback;
    }

    /// <param name="share">Share of its speed that the vehicle loses.</param>
    public void Strike(Body vehicle, float share)
    {
        var before = vehicle.Velocity.Z;
        _brake.slowDownPercent = share;
        _brake.SlowDown();
        Search.First<SpeedGain>()?.Show(vehicle.Velocity.Z - before);
    }
}
