namespace Game;

/// <summary>A pool of larger effects.</summary>
public class EffectMaker : BehaviourSingleton<EffectMaker>
{
    public void Show(EffectTypeEnum effect, Vector3 position)
    {
    }
}
