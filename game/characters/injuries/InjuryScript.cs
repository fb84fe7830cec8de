namespace Game;

/// <summary>A bone that can break.</summary>
public sealed class InjuryScript : Component
{
    public BoneTypes boneType;
    public MeshRenderer? boneMesh;

    /// <summary>Any bone of any ragdoll hit something.</summary>
    public static event Action? OnBoneHit;

    /// <summary>A second after the last hit of any bone, in seconds since the level loaded.</summary>
    public static double lastHitTime { get; private set; } = double.NegativeInfinity;

    protected override void ContactBegan(Contact contact)
    {
        if (!GameManager.inGameplay || contact.Other.Layer == RearWheelDrive.CarLayerValue)
            return;
        OnBoneHit?.Invoke();
        lastHitTime = Time.SinceLoad + 1;
    }
}
