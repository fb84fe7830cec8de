namespace Game;

/// <summary>One limb of the character, and the positions into which it can be pulled.</summary>
public sealed class RagdollPart
{
    public float mass = 1;
    public bool isRigidbody;
    public bool isCharacterjoint;
    public Transform? tran;
    public Transform? anchor;
    public Body? rigid;
    public CharacterJoint? joint;
    public TransContainer transStarting = new();
    public TransContainer transCurlUp = new();
    public TransContainer transRollUp = new();
    public TransContainer transStar = new();
    public TransContainer transSplit = new();
}
