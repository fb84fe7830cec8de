namespace Palvane.CrossPromo;

public interface IImpressionTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>Whether the impression was reported, so that no other target needs to be asked.</returns>
    Task<bool> ExecuteImpression(AdUnit adUnit, DisplayedAdInfo info);
}
