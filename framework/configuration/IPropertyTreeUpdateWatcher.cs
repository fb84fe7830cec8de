namespace Palvane.Config;

/// <summary>An object created from the whole configuration document. It is notified of every change to the document.</summary>
public interface IPropertyTreeUpdateWatcher
{
    void OwnerPropertyTreeUpdated();
}
