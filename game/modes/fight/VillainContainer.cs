/*
 * Places a figure under this object and replaces it whenever the player selects a car. The first
 * figure appears in OnFirstFrame. When the target reports a win, ShowHit plays the effects and the
 * hit animation on the current figure.
 */
namespace Game;

/// <summary>The character at the level's target: the villain, or the hero when the player is the villain.</summary>
public sealed class VillainContainer : Component
{
    private const string Folder = "Cars/Villain targets/";
    private const string Villain = "Villain";

    public Transform hitTarget = null!;
    public List<SceneObject> hitParticles = [];
    public SceneTarget? st;
    public float scale = 1;
    public float particleScale = 1.3f;

    private SceneObject? instaniatedTarget;
    private ClipPlayer? villainAnim;

    protected override void OnCreated() => NewCarCounterManager.SelectedCarEvent += HandleSelectedCar;

    protected override void OnFirstFrame()
    {
        st.OrNone()?.sceneWinEvent += HandleWin;
        InstantiateVillainTarget();
    }

    protected override void OnDestroyed()
    {
        // The event is static and would otherwise keep calling this component after its end.
        NewCarCounterManager.SelectedCarEvent -= HandleSelectedCar;
        st.OrNone()?.sceneWinEvent -= HandleWin;
    }

    private void HandleSelectedCar(CarSettings car) => InstantiateVillainTarget();

    public void InstantiateVillainTarget()
    {
        if (instaniatedTarget != null)
            Destroy(instaniatedTarget);
        // Cleared before loading, so that an early return below leaves no reference to the
        // destroyed figure.
        instaniatedTarget = null;
        villainAnim = null;
        var name = NewCarCounterManager.Instance?.SelectedCarSettings?.name == Villain
            ? LevelSelectController.Instance?.CurrentSelectedLevel.forcedHero
            : Villain;
        if (ContentStore.Load<SceneObject>(Folder + name) is not { } template)
            return;
        instaniatedTarget = Copy(template, Transform);
        var figure = instaniatedTarget.Transform;
        figure.LocalPosition = Vector3.Zero;
        figure.LocalRotation = Quaternion.Identity;
        figure.LocalScale = new Vector3(scale);
        villainAnim = instaniatedTarget.Get<ClipPlayer>();
    }

    private void HandleWin(SceneObject hitter) => StartRoutine(ShowHit());

    private IEnumerator ShowHit()
    {
        yield return Wait.EndOfFrame;
        // The effects grow with the figure: a scale of 1 and a particleScale of 1.3 give 1 / 2.5 *
        // 1.3 * 1.3 = 0.676.
        WinEffect.Show(hitParticles, hitTarget, scale / 2.5f * 1.3f * particleScale);
        WinEffect.PlayHit(villainAnim);
    }
}
