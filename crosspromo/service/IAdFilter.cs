/*
 * Decides whether a promotion may be shown, given the app it advertises.
 */
namespace Palvane.CrossPromo;

public interface IAdFilter
{
    void Initialize();

    void Deinitialize();

    bool CanShowAd(AdFilterArgs args);

    string? GetIosSchema(AdFilterArgs args);

    bool IsTargetAppNotInstalled(AdFilterArgs args);
}
