/*
 * Opens the protected random pick of DisplayAppMedia to callers, for pictures.
 */
namespace Game;

public sealed class DisplayAppInterstitialInfo : DisplayAppMedia<Sprite>
{
    public Sprite? GetRandomSprite() => GetRandom();
}
