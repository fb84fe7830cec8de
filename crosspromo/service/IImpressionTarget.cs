namespace Palvane.CrossPromo;

public interface IImpressionTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>The impression has been reported; no other target needs to be asked.</returns>
    Task<bool> ExecuteImpression(AdUnit adUnit, DisplayedAdInfo info);
}
