namespace Game;

/// <summary>One wheel of the vehicle: its collider and its visible model.</summary>
internal sealed class VehicleWheel
{
    public const int NoMark = -1;

    public readonly WheelCollider Collider;

    /// <summary>The visible wheel, or null on vehicles whose colliders have no wheel models.</summary>
    public readonly Transform? Visual;

    public readonly ParticleSystem? wheelParticles;
    public readonly bool LeavesMarks;
    public int skidmarksID = NoMark;

    public VehicleWheel(WheelCollider collider, bool hasVisual, bool ignoreMarks)
    {
        Collider = collider;
        LeavesMarks = hasVisual && !ignoreMarks;
        if (!hasVisual)
        {
            foreach (var particles in collider.AllBelow<ParticleSystem>(inactive: true))
                particles.Emission = false;
            return;
        }
        // The collider's first child is the tyre smoke, the second one the visible wheel.
        wheelParticles = collider.Transform.Child(0).Get<ParticleSystem>();
        wheelParticles.OrNone()?.Emission = false;
        Visual = collider.Transform.Child(1);
        Visual.LocalPosition = Vector3.Zero;
        Visual.LocalRotation = Quaternion.Identity;
    }

    public bool IsFront => Collider.Transform.LocalPosition.Z > 0;

    public bool IsRear => Collider.Transform.LocalPosition.Z < 0;

    /// <summary>
    /// Moves the visible wheel to its collider. If <paramref name="spinOnly"/> is true, copies only the height and the spin. The wheel's
    /// parent then determines in which direction it points.
    /// </summary>
    public void Follow(bool spinOnly)
    {
        if (Visual == null)
            return;
        Collider.GetPose(out var position, out var rotation);
        if (!spinOnly)
        {
            Visual.SetPose(position, rotation);
            return;
        }
        var height = Visual.Parent!.ToLocal(position).Y;
        Visual.LocalPosition = new Vector3(0, height, 0);
        Visual.Rotation = rotation;
        var own = Visual.LocalRotation;
        if (own.X != 0 || own.W != 0)
            Visual.LocalRotation = Quaternion.Normalize(new Quaternion(own.X, 0, 0, own.W));
    }
}
