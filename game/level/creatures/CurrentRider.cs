namespace Game;

/// <summary>Finds the rider of the current vehicle.</summary>
internal static class CurrentRider
{
    /// <summary>The rider's body, or the vehicle if it has no rider.</summary>
    public static Transform? Place =>
        NewCarCounterManager.Instance?.CarScript is { } vehicle
            ? vehicle.ragdollController.OrNone()?.ragdollMainRigid.OrNone()?.Transform ?? vehicle.Transform
            : null;
}
