namespace Palvane.CrossPromo;

public interface IClickTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>Whether the click opened something.</returns>
    Task<bool> ExecuteClick(AdUnit adUnit, DisplayedAdInfo info);
}
