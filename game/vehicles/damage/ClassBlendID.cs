namespace Game;

/// <summary>A hit on one side of a vehicle deepens the main dent on that side. These are the other dents that become deeper, too.</summary>
public sealed class ClassBlendID
{
    public int[] blendID = [];
}
