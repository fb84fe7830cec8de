namespace Game;

/// <summary>Further dents of one body mesh.</summary>
public sealed class ClassBlendID
{
    public int[] blendID = [];
}
