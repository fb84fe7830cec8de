/*
 * Hides the three tool groups on creation and listens for the tool buttons of PreGameplayBoard. An
 * index from 0 to 2 activates that tool's objects, schedules its animations and hides the objects
 * it replaces. If there are configs, a routine also sets the camera zoom from the entries whose
 * index matches.
 */
namespace Game;

/// <summary>Shows the doctor's tool that was selected before the run, and the effect of that tool.</summary>
public sealed class SelectedToolHandler : Component
{
    public List<SceneObject> tools0Container = [];
    public List<SceneObject> tools1Container = [];
    public List<SceneObject> tools2Container = [];

    // Objects that are hidden while the tool with the number in the field's name is selected.
    public List<SceneObject> objects0Disable = [];
    public List<SceneObject> objects1Disable = [];
    public List<SceneObject> objects2Disable = [];

    public List<AnimationUnit> tool0Animations = [];
    public List<AnimationUnit> tool1Animations = [];
    public List<AnimationUnit> tool2Animations = [];

    public List<LevelToolConfiguration> configs = [];

    protected override void OnCreated()
    {
        tools0Container.SetActive(false);
        tools1Container.SetActive(false);
        tools2Container.SetActive(false);
        PreGameplayBoard.OnButtonDownEvent += PreGameplayBoard_OnToolChoosedEvent;
    }

    /// <summary>
    /// The event belongs to the type, not to an instance, so without this it would keep calling the
    /// handler of a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => PreGameplayBoard.OnButtonDownEvent -= PreGameplayBoard_OnToolChoosedEvent;

    public void PreGameplayBoard_OnToolChoosedEvent(int index)
    {
        switch (index)
        {
            case 0:
                Show(tools0Container, tool0Animations, objects0Disable);
                break;
            case 1:
                Show(tools1Container, tool1Animations, objects1Disable);
                break;
            case 2:
                Show(tools2Container, tool2Animations, objects2Disable);
                break;
        }
        // Runs for an index without a tool too, since Configure does its own matching.
        if (configs.Count > 0)
            StartRoutine(Configure(index));
    }

    private void Show(List<SceneObject> tool, List<AnimationUnit> animations, List<SceneObject> replaced)
    {
        tool.SetActive(true);
        // The delays all count from the moment of selection, so the animations can overlap instead
        // of queuing.
        foreach (var unit in animations)
            CallLater(unit.Play, unit.preDelay);
        replaced.SetActive(false);
    }

    /// <summary>
    /// Matching entries run one after another, in list order. With two entries for tool 1 that last
    /// 1 and 2 seconds, the second start zoom is set after 1 second and the last end zoom after 3.
    /// </summary>
    private IEnumerator Configure(int index)
    {
        foreach (var config in configs)
        {
            if (config.index != index)
                continue;
            if (config.disableRagdollSkeletonSlowMotion)
                RagdollSkeleton.WasSlowMotion = true;
            CameraMove.ZoomOut = config.startZoomOut;
            yield return Wait.Seconds(config.duration);
            CameraMove.ZoomOut = config.endZoomOut;
        }
    }

    /// <summary>One animation of a tool.</summary>
    public sealed class AnimationUnit
    {
        public float preDelay;
        public string animName = "";
        public ClipPlayer animationComponent = null!;

        internal void Play() => animationComponent.Play(animName);
    }

    /// <summary>Camera movement after the player has selected a tool.</summary>
    public sealed class LevelToolConfiguration
    {
        /// <summary>The number of the tool.</summary>
        public int index;

        public float duration = 1;
        public float startZoomOut = 1;
        public float endZoomOut = 1;
        public bool disableRagdollSkeletonSlowMotion;
    }
}
