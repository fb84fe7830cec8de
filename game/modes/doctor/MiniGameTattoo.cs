/*
 * Adds only an optional mask sprite to the behaviour inherited from MiniGameBase.
 */
namespace Game;

public sealed class MiniGameTattoo : MiniGameBase
{
    public SpriteRenderer? mask;
}
