namespace Stage;

/// <summary>All active joints.</summary>
internal static class Joints
{
    /// <summary>Fraction of the relative spin that a limb's joint removes per step.</summary>
    private const float Friction = 0.2f;

    /// <summary>Distance in metres between a limb and its joint above which the limb is moved back.</summary>
    private const float LargestGap = 0.1f;

    private static readonly List<CharacterJoint> Limbs = [];
    private static readonly List<SpringJoint> Springs = [];

    /// <summary>Whether a joint or a body has been added, removed or changed since the last refresh.</summary>
    public static bool IsStale { get; set; }

    public static void Reset()
    {
        Limbs.Clear();
        Springs.Clear();
    }

    /// <summary>Removes all joints from the simulation. Called before the simulation itself is removed.</summary>
    public static void LeaveWorld()
    {
        foreach (var joint in Limbs)
            joint.DropLink();
    }

    public static void Add(BodyJoint joint)
    {
        IsStale = true;
        if (joint is CharacterJoint limb)
            Limbs.Add(limb);
        else if (joint is SpringJoint spring)
            Springs.Add(spring);
    }

    public static void Remove(BodyJoint joint)
    {
        if (joint is CharacterJoint limb)
            Limbs.Remove(limb);
        else if (joint is SpringJoint spring)
            Springs.Remove(spring);
    }

    /// <summary>Adds joints to the simulation if both of their bodies are in it, and removes the joints that have lost a body.</summary>
    public static void Refresh()
    {
        if (!IsStale)
            return;
        foreach (var joint in Limbs)
        {
            var own = joint.OwnBody?.Solid;
            var other = joint.ConnectedBody;
            var held = other?.Solid;
            var holds = own is not null && !joint.IsBroken && (other is null || held is not null);
            if (joint.Link is { } link && (!holds || link.Own != own || link.Held != held))
                joint.DropLink();
            if (holds && joint.Link is null)
                joint.Link = own!.World.Join(joint, own, held);
        }
        IsStale = false;
    }

    /// <summary>
    /// Updates the joints of a body whose centre of mass has moved, because their anchors are relative to the centre of mass.
    /// </summary>
    public static void CenterMoved(Solid solid)
    {
        foreach (var joint in Limbs)
            if (joint.Link is { } link && (link.Own == solid || link.Held == solid))
                joint.DropLink();
    }

    public static void BeforeStep()
    {
        foreach (var joint in Limbs)
            if (joint.Link is { } link && link.Own.IsAwake)
                Brake(link.Own, link.Held);
        foreach (var spring in Springs)
            spring.Pull();
    }

    /// <summary>Applies friction to a limb's joint. Without it, fallen figures would never stop trembling.</summary>
    private static void Brake(Solid own, Solid? held)
    {
        var giveOwn = own.MeanInverseInertia;
        var giveHeld = held?.MeanInverseInertia ?? 0;
        if (giveOwn + giveHeld <= 0)
            return;
        var lost = (own.Spin - (held?.Spin ?? Vector3.Zero)) * (Friction / (giveOwn + giveHeld));
        own.Add(Vector3.Zero, lost * -giveOwn);
        held?.Add(Vector3.Zero, lost * giveHeld);
    }

    public static void AfterStep()
    {
        foreach (var joint in Limbs)
        {
            if (!joint.Projection || joint.Link is not { Own: { IsDynamic: true, IsAwake: true } } link)
                continue;
            var gap = link.Gap;
            var length = gap.Length();
            if (length > LargestGap)
                link.Own.Shift(link.Own.Position + gap * ((length - LargestGap) / length), link.Own.Rotation);
        }
    }
}
