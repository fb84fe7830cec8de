namespace Palvane.Assets;

public class AssetsResource
{
    public string identifier = "";

    /// <summary>The variant that is used if the list of variants is empty.</summary>
    public AssetsResourceVariant defaultVariant = new();

    public List<AssetsResourceVariant> variants = [];

    public bool HasVariants => variants.Count > 0;

    public IReadOnlyList<AssetsResourceVariant> GetVariants() => HasVariants ? variants : [defaultVariant];
}
