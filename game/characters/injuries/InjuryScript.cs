namespace Game;

/// <summary>A bone of a ragdoll that can break when it hits something.</summary>
public sealed class InjuryScript : Component
{
    private const double InjuryDelay = 0.2;

    public BoneTypes boneType;

    /// <summary>Model of the bone. It is visible while the body is transparent.</summary>
    public MeshRenderer? boneMesh;

    /// <summary>Probability that a hit breaks this bone, from 0 to 1.</summary>
    public float probability = 1;
    public RagdollSkeleton? ragdollSkeleton;

    /// <summary>Raised when a bone of any ragdoll hits something.</summary>
    public static event Action? OnBoneHit;

    /// <summary>
    /// Despite its name, this is the time of the latest hit of any bone plus one second. It is counted from the loading of the level.
    /// </summary>
    public static double lastHitTime { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether this bone is blinking because it has just broken.</summary>
    public bool isBlinking { get; internal set; }

    public bool isBroken { get; internal set; }

    protected override void OnCreated()
    {
        // Reset a hit time that lies in the future. It comes from the previous level, because the time starts again with each
        // level.
        if (lastHitTime > Time.SinceLoad + 1)
            lastHitTime = double.NegativeInfinity;
        if (ragdollSkeleton == null)
            ragdollSkeleton = Above<RagdollSkeleton>();
        boneMesh.OrNone()?.Enabled = ragdollSkeleton != null && !ragdollSkeleton.disableSkeleton1;
    }

    protected override void ContactBegan(Contact contact)
    {
        var other = contact.Other;
        if (other == null || other.Layer == RearWheelDrive.CarLayerValue || other.Tag == HitTags.IgnoreHitCar || !GameManager.inGameplay)
            return;
        OnBoneHit?.Invoke();
        lastHitTime = Time.SinceLoad + 1;
        if (isBlinking || probability < Chance.Value || isBroken && CharacterEditions.BonesBreakOnce.HasCurrent)
            return;
        CallLater(WasInjury, InjuryDelay);
    }

    public void WasInjury() => ragdollSkeleton.OrNone()?.WasInjury(this);
}
