/*
 * Declares how a service is started and ended, and whether it is initialized.
 */
namespace Palvane;

public interface ICoreServiceBase
{
    bool IsInitialized { get; }

    void Initialize();

    void Deinitialize();
}
