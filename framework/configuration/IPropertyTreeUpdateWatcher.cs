namespace Palvane.Config;

/// <summary>An object created from the whole document that is notified of every change.</summary>
public interface IPropertyTreeUpdateWatcher
{
    void OwnerPropertyTreeUpdated();
}
