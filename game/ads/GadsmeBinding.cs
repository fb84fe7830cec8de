namespace Game;

/// <summary>Billboards inside levels.</summary>
public class GadsmeBinding : BehaviourSingleton<GadsmeBinding>
{
    public void SetInteractions(bool state, bool fromGameplay)
    {
    }

    public void SwitchCameraToUI()
    {
    }
}
