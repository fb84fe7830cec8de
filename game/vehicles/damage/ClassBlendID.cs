namespace Game;

/// <summary>Additional dents of one body mesh.</summary>
public sealed class ClassBlendID
{
    public int[] blendID = [];
}
