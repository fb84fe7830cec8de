namespace Palvane.Config;

/// <summary>An object made from the whole document that hears of each of its changes.</summary>
public interface IPropertyTreeUpdateWatcher
{
    void OwnerPropertyTreeUpdated();
}
