namespace Game;

/// <summary>A vehicle that drives along the route of a <see cref="Traffic"/> object in an endless loop.</summary>
public sealed class TrafficVehicle : Component
{
    public Traffic? traffic;

    /// <summary>Position of the vehicle on the route, from 0 to 1.</summary>
    public float progress;

    /// <summary>Distance covered per physics step.</summary>
    public float speed;

    public bool forceVectorUp;

    private HermitSpline? _spline;
    private float maxSize;

    /// <summary>Half the size of the vehicle along its longest axis.</summary>
    public float MaxSize
    {
        get
        {
            if (maxSize == 0)
            {
                var half = GetBounds(Object).Extents;
                maxSize = Math.Max(half.X, Math.Max(half.Y, half.Z));
            }
            return maxSize;
        }
    }

    private HermitSpline? Spline => _spline ?? (traffic.OrNone()?.spline);

    public void Initialize(Traffic traffic, HermitSpline spline, float speed, float progress, bool forceVectorUp)
    {
        this.traffic = traffic;
        _spline = spline;
        this.speed = speed;
        this.progress = progress;
        this.forceVectorUp = forceVectorUp;
        SetVehicle(progress);
    }

    public void SetVehicle(float progress)
    {
        if (Spline is not { } spline)
            return;
        var forward = spline.GetForward(progress);
        var up = Vector3.UnitY;
        if (forceVectorUp)
            forward = Maths.Normalise(forward with { Y = 0 });
        else
            up = spline.GetUp(progress);
        Transform.SetPose(spline.GetPoint(progress), Maths.LookRotation(forward, up));
    }

    protected override void PhysicsStep()
    {
        if (Spline is not { } spline)
            return;
        progress += spline.delta * speed;
        SetVehicle(progress);
        if (progress >= 1)
            progress = 0;
    }

    public static Bounds GetBounds(SceneObject target)
    {
        var seen = target.AllBelow<Renderer>(inactive: true);
        if (seen.Count == 0)
            return default;
        var bounds = seen[0].Bounds;
        for (var i = 1; i < seen.Count; i++)
            bounds.Grow(seen[i].Bounds);
        return bounds;
    }
}
