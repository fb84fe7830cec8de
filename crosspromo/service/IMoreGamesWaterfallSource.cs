/*
 * Implemented by sources that can also fill the More Games controller.
 */
namespace Palvane.CrossPromo;

public interface IMoreGamesWaterfallSource
{
    void AttachMoreGamesController(IMoreGamesController controller);
}
