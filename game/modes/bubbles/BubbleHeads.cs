namespace Game;

/// <summary>A speaker may have several heads, of which one is to be seen.</summary>
internal static class BubbleHeads
{
    public static Transform? Find(Transform?[] heads)
    {
        foreach (var head in heads)
            if (head != null && head.Object.Active)
                return head;
        return heads.Length > 0 ? heads[0].OrNone() : null;
    }
}
