namespace Game;

/// <summary>Pushes away the bodies around a hit.</summary>
internal static class Blast
{
    private static readonly List<Collider> Near = [];
    private static readonly HashSet<Body> Pushed = [];

    /// <summary>Pushes all bodies within the radius away from the body that caused the hit.</summary>
    public static void Around(Body hitRigid, float force, float radius)
    {
        var centre = hitRigid.Position;
        Near.Clear();
        Pushed.Clear();
        Casts.OverlapSphere(centre, radius, Near);
        foreach (var collider in Near)
            if (collider.Body is { } body && body != hitRigid && Pushed.Add(body))
                body.AddExplosion(force, centre, radius);
    }
}
