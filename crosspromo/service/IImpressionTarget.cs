namespace Palvane.CrossPromo;

public interface IImpressionTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>Whether this target has reported that the player saw the promotion. If so, no other target is asked.</returns>
    Task<bool> ExecuteImpression(AdUnit adUnit, DisplayedAdInfo info);
}
