namespace Game;

/// <summary>A set of editions that share a rule; asked in every frame, so it is one bit each.</summary>
public readonly struct EditionSet
{
    /// <summary>Their cars drive in the plane, on physics of its own.</summary>
    public static readonly EditionSet SideView = new(MultiProjectTypeEnum.Farrowen, MultiProjectTypeEnum.Istrava);

    private readonly ulong _bits;

    public EditionSet(params ReadOnlySpan<MultiProjectTypeEnum> editions)
    {
        foreach (var edition in editions)
            _bits |= 1UL << (int)edition;
    }

    public EditionSet(params ReadOnlySpan<int> numbers)
    {
        foreach (var number in numbers)
            _bits |= 1UL << number;
    }

    public bool Contains(MultiProjectTypeEnum edition) => (uint)edition < 64 && (_bits >> (int)edition & 1) != 0;

    /// <summary>Whether the running edition belongs to the set.</summary>
    public bool HasCurrent => Contains(MultiProjectTypeConfig.MultiProjectType);
}
