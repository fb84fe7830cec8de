namespace GameContent;

/// <summary>Metres from where a target is to the top of what is seen there.</summary>
internal sealed class TargetHeight : Component
{
    public float metres;

    /// <summary>Who has fallen short is seen below him.</summary>
    public bool isGiant;

    /// <summary>Where it will be hit; none: anywhere.</summary>
    public Transform? heart;
}
