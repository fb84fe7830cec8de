namespace Game;

/// <summary>Shared behaviour of all figures that ride on a vehicle.</summary>
internal static class Passengers
{
    /// <summary>Lets a passenger's body set props in motion by touching them, as the vehicle does.</summary>
    public static void LetWakeProps(Body? body)
    {
        if (body != null && body.Get<AffectOnKinematicRigids>() is null)
            body.Object.Add<AffectOnKinematicRigids>();
    }

    public static void Throw(List<Body> bodies, Body? with)
    {
        if (with == null)
            return;
        var speed = with.Velocity;
        var spin = with.Spin;
        foreach (var body in bodies)
        {
            body.Velocity = speed;
            body.Spin = spin;
        }
    }
}
