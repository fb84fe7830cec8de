namespace Game;

/// <summary>The speed lines.</summary>
public class SpeedParticlesController : Component
{
    private static SpeedParticlesController? _instance;

    public Body? bodyRigid;

    public static SpeedParticlesController? Instance => SceneSingleton.Find(ref _instance);

    public void ShowParticle()
    {
    }

    public void HideParticle()
    {
    }

    public void FadeOutParticle()
    {
    }
}
