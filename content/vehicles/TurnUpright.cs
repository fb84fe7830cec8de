namespace GameContent;

/// <summary>Turns a vehicle upright a little in each physics step.</summary>
internal static class TurnUpright
{
    /// <param name="pull">Angular acceleration of a vehicle that lies on its side, in rad/s².</param>
    /// <param name="damping">Damping of the vehicle's spin, per second.</param>
    public static void Step(RearWheelDrive vehicle, float pull, float damping)
    {
        var spin = vehicle.Rigid.Spin;
        var turn = Vector3.Cross(vehicle.Transform.Up, Vector3.UnitY) * pull - spin with { Y = 0 } * damping;
        vehicle.Rigid.Spin = spin + turn * Time.Delta;
    }
}
