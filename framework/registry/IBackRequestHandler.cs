namespace Palvane;

/// <summary>A window that answers the back key itself.</summary>
public interface IBackRequestHandler
{
    void RequestBack();
}
