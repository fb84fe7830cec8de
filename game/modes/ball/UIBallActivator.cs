namespace Game;

/// <summary>Shows the icon and the colours of the chosen ball.</summary>
public sealed class UIBallActivator : Component
{
    // The id of a ball is its index in `listObjects` and `gradients`.
    public List<SceneObject> listObjects = [];
    public List<ColorGradient> gradients = [];

    public List<ParticleSystem> shredderParticle = [];

    protected override void OnCreated() => BallController.OnChoosedBall += Show;

    protected override void OnEnabled() => Show(BallController.CurrentID);

    protected override void OnDestroyed() => BallController.OnChoosedBall -= Show;

    private void Show(int id)
    {
        for (var i = 0; i < listObjects.Count; i++)
            listObjects[i].SetActive(i == id);
        if ((uint)id >= gradients.Count)
            return;
        foreach (var particles in shredderParticle)
            particles.StartColors = gradients[id];
    }
}
