namespace Game;

/// <summary>Lifts its body in water. The deeper the body is, the stronger the lift.</summary>
public sealed class Buoyancy : Component
{
    /// <summary>
    /// Upward acceleration at the water's surface, in metres per second squared. Deeper down, it is up to twice as strong.
    /// </summary>
    public float buoyantForce = 8;

    /// <summary>How much the lift grows with depth, 0 to 1.</summary>
    public float depthPower = 1;

    /// <summary>Height above the body's centre at which its depth in the water is measured, in metres.</summary>
    public float offsetY;
    public string waterVolumeTag = "Water";

    private Body? rb;
    private Collider? coll;
    private WaterBody? waterBody;
    private float yBound;

    public bool IsUnderWater => waterBody != null && coll != null && yBound > coll.Bounds.Max.Y;

    public bool IsFloating => waterBody != null && coll != null && yBound <= coll.Bounds.Max.Y;

    public float GetDepthPower() => depthPower;

    public void SetDepthPower(float value)
    {
        if (value is >= 0 and <= 1)
            depthPower = value;
    }

    protected override void OnCreated()
    {
        rb = Get<Body>();
        coll = Get<Collider>();
    }

    protected override void TriggerStays(Collider water)
    {
        if (!Enabled || rb == null || coll == null || water.Object.Tag != waterVolumeTag || !IsOver(water.Bounds))
            return;
        if (waterBody != null && waterBody.Object != water.Object)
            waterBody = null;
        if (waterBody == null)
        {
            waterBody = water.Get<WaterBody>();
            return;
        }
        yBound = waterBody.GetYBound();
        var depth = yBound - (coll.Bounds.Center.Y + offsetY);
        if (depth > 0)
            rb.AddForce(Vector3.UnitY * (buoyantForce * rb.Mass * (1 + Maths.Clamp01(depth * depthPower))));
    }

    private bool IsOver(Bounds water)
    {
        var at = Transform.Position;
        var min = water.Min;
        var max = water.Max;
        return at.X > min.X && at.X < max.X && at.Z > min.Z && at.Z < max.Z;
    }
}
