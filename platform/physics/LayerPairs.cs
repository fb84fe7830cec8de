namespace Stage;

/// <summary>Stores which layers collide with each other. An unknown layer, -1, collides with nothing.</summary>
internal sealed class LayerPairs
{
    private readonly uint[] _masks = new uint[Layers.Count];

    public bool Meet(int a, int b) => (uint)a < Layers.Count && (uint)b < Layers.Count && (_masks[a] & 1u << b) != 0;

    public uint MaskOf(int layer) => _masks[layer];

    public void SwitchAll() => Array.Fill(_masks, uint.MaxValue);

    /// <summary>Sets whether two layers collide. Returns false if this changes nothing.</summary>
    public bool Switch(int a, int b, bool on)
    {
        if ((uint)a >= Layers.Count || (uint)b >= Layers.Count || Meet(a, b) == on)
            return false;
        _masks[a] ^= 1u << b;
        if (a != b)
            _masks[b] ^= 1u << a;
        return true;
    }
}
