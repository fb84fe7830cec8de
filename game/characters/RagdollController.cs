namespace Game;

/// <summary>The player's character: rides the vehicle until a hit or a touch in the air throws it off.</summary>
public class RagdollController : Component
{
    public SceneObject? ragdollObject;
    public Body? ragdollMainRigid;
    public ClipPlayer? anim;
    public bool useCharacterManager;
    public float performanceFlyBoostMultiplier = 1;
    public float kickDelay;
    public string onTapAnimation = "";

    public static RagdollController? Ins { get; protected set; }

    /// <summary>It has left the vehicle.</summary>
    public bool ragdollEnabled { get; protected set; }

    public bool animatedRagdollEnabled { get; protected set; }

    public bool physicRagdollEnabled { get; protected set; }

    /// <summary>How far the finger was dragged sideways.</summary>
    public float currentMouseDelta { get; protected set; }

    public bool isIgnoreStartingVelocity { get; set; }

    /// <summary>With which it was thrown.</summary>
    public Vector3 startingVelocity { get; protected set; }

    /// <summary>Of the body that moves: the ragdoll's, its own or the vehicle's.</summary>
    public Vector3 position => Transform.Position;

    public Vector3 velocity => Vector3.Zero;

    protected override void OnCreated() => Ins = this;

    /// <summary>Of the animated body.</summary>
    public void SetAnimTransScale(float scale)
    {
    }

    public void StartDriving()
    {
    }

    public void HandleJump()
    {
    }

    public void SetParametersAnim()
    {
    }

    public void RunningStartEnd()
    {
    }

    public void EnableRagdoll(bool enablePhysicRagdoll)
    {
    }

    public void SetVelocity(float boostFactor)
    {
    }

    /// <summary>Throws all of it.</summary>
    public void SetWholeRagdollVelocity(Vector3 velocity)
    {
    }

    public void EnableWaterVelocity()
    {
    }

    public void SetCustomAddTorque(Vector3 min, Vector3 max)
    {
    }

    public void SetCustomAddForce(Vector3 min, Vector3 max)
    {
    }
}
