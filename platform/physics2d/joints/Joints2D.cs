namespace Stage;

/// <summary>All enabled 2D joints.</summary>
internal static class Joints2D
{
    private static readonly List<Joint2D> All = [];
    private static readonly List<Joint2D> Broken = [];

    /// <summary>Whether a joint or a body has been added, removed or changed since the last refresh.</summary>
    public static bool IsStale { get; set; }

    public static void Reset() => All.Clear();

    /// <summary>Forgets all joints of the simulation. Called before the simulation itself is removed.</summary>
    public static void LeaveWorld()
    {
        foreach (var joint in All)
            joint.Link = null;
        IsStale = true;
    }

    public static void Add(Joint2D joint)
    {
        All.Add(joint);
        IsStale = true;
    }

    public static void Remove(Joint2D joint)
    {
        All.Remove(joint);
        Drop(joint);
    }

    /// <summary>Removes the joints of a body from the simulation, for example before the body itself is removed.</summary>
    public static void Leave(Solid2D solid)
    {
        foreach (var joint in All)
            if (joint.Link is { } link && (link.Own == solid || link.Held == solid))
                Drop(joint);
    }

    private static void Drop(Joint2D joint)
    {
        joint.Link?.Drop();
        joint.Link = null;
    }

    /// <summary>Adds joints to the simulation if both of their bodies are in it, and removes the joints that have lost a body.</summary>
    public static void Refresh()
    {
        if (!IsStale)
            return;
        IsStale = false;
        foreach (var joint in All)
        {
            var own = joint.OwnBody?.Solid;
            var held = joint.ConnectedBody is { } other ? other.Solid : own?.World.Ground;
            var holds = own is not null && held is not null && own != held && !joint.HasLostEnd;
            if (joint.Link is { } link && (!holds || link.IsDropped || link.Own != own || link.Held != held))
                Drop(joint);
            if (!holds || joint.Link is not null)
                continue;
            joint.Settle();
            joint.Link = joint.Join(own!, held!);
        }
    }

    /// <summary>
    /// Breaks the joints whose force or torque is too large. Called after the step, because the components that are notified may change any
    /// object.
    /// </summary>
    public static void Break()
    {
        foreach (var joint in All)
            if (joint.Link is { } link && (link.Force.Length() > joint.BreakForce || Math.Abs(link.Torque) > joint.BreakTorque))
                Broken.Add(joint);
        foreach (var joint in Broken)
        {
            if (joint.Gone || !joint.Running)
                continue;
            Drop(joint);
            Tell(joint);
            EngineObject.Destroy(joint);
        }
        Broken.Clear();
    }

    private static void Tell(Joint2D joint)
    {
        var target = joint.Owner;
        var parts = target.Parts;
        var count = target.PartCount;
        for (var i = 0; i < count; i++)
        {
            var part = parts[i];
            if ((part.TypeInfo.Overridden & Steps.JointBroken2D) == 0 || part.Gone || !target.Active)
                continue;
            try
            {
                part.CallJointBroken2D(joint);
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }
}
