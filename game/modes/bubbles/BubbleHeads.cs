namespace Game;

/// <summary>Finds the visible head of a speaker that may have several.</summary>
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
