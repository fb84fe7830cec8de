namespace Palvane.CrossPromo;

/// <summary>Gets the promotions, for example from a server, and passes them to the controllers that provide them to the game.</summary>
public interface IWaterfallsSource
{
    void Initialize(Func<AdUnit, IAdUnitController?> getAdController);

    void Deinitialize();

    Task<IAdSignature> GetSkAdNetworkSignatureAsync(string promotedAppId, AdUnit adUnit, ushort fidelityType);
}
