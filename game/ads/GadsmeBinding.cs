/*
 * Looks up the layer index for billboards by name; both methods are empty and change nothing.
 */
namespace Game;

/// <summary>Billboards inside levels.</summary>
public class GadsmeBinding : BehaviourSingleton<GadsmeBinding>
{
    public static int GadsmeLayer => Layers.Index("Billboard");

    public void SetInteractions(bool state, bool fromGameplay)
    {
    }

    public void SwitchCameraToUI()
    {
    }
}
