/*
 * Activates one variant of the bonus scene and one mission in it, based on the progress saved in
 * LiveOpsManager. For the slingshot type it also counts the cars in the scene and listens for
 * their destruction. Each destroyed car lowers the count, and when none is left the mission is
 * reported as won.
 */
using System.Globalization;

namespace Game;

/// <summary>The root of the bonus scene. It shows the current variant and its current mission.</summary>
public sealed class LiveOpsSceneManager : Component
{
    private const float DefaultCameraMaxX = 100;

    private static LiveOpsSceneManager? instance;

    /// <summary>The children of this object are the variants of the scene. Each variant's children are its missions.</summary>
    public Transform? variantParent;

    /// <summary>How far the camera can be moved to the right, for each variant.</summary>
    public float[] cameraMaxX = [];

    private SceneObject[] variants = [];
    private int oponentCarsOnStartCount;
    private int oponentCarsCount;

    public static LiveOpsSceneManager? Instance => SceneSingleton.Find(ref instance);

    public Transform? currentVariantTrans { get; private set; }

    public float currentCameraMaxX { get; private set; } = DefaultCameraMaxX;

    protected override void OnCreated()
    {
        instance = this;
        // Without variants or a manager nothing is activated, currentVariantTrans stays null and
        // the camera limit keeps its default.
        if (variantParent == null || variantParent.ChildCount == 0 || LiveOpsManager.Instance is not { } missions)
            return;
        variants = Array.ConvertAll(variantParent.Children, static child => child.Object);
        // variantIndex keeps growing, so the remainder wraps it around: with 3 variants, index 7
        // shows variant 1.
        var shown = missions.variantIndex % variants.Length;
        for (var i = 0; i < variants.Length; i++)
            variants[i].SetActive(i == shown);
        currentVariantTrans = variants[shown].Transform;
        for (var i = 0; i < currentVariantTrans.ChildCount; i++)
            currentVariantTrans.Child(i).Object.SetActive(i == missions.missionIndex);
        if (missions.liveOpsType == LiveOpsEnumType.Slingshot2D)
            CountCars(shown);
    }

    private void CountCars(int variant)
    {
        // A variant without an entry in cameraMaxX keeps the default limit of 100.
        if (variant < cameraMaxX.Length)
            currentCameraMaxX = cameraMaxX[variant];
        foreach (var car in Search.All<SceneCar2D>())
        {
            oponentCarsOnStartCount++;
            car.OnCarDestroy += CarDestroyCompleted;
        }
        oponentCarsCount = oponentCarsOnStartCount;
    }

    public void CarDestroyCompleted()
    {
        oponentCarsCount--;
        if (LiveOpsManager.Instance is not { } missions)
            return;
        // LiveOpsSuccess ignores calls after the first win, so a further destroyed car doesn't win
        // the mission twice.
        if (oponentCarsCount <= 0)
            missions.LiveOpsSuccess();
        // Shows destroyed cars out of all: with 3 at the start and 1 left, the text is "2/3".
        UiTexts.SetText(
            missions.pointsTxt,
            string.Create(CultureInfo.InvariantCulture, $"{oponentCarsOnStartCount - oponentCarsCount}/{oponentCarsOnStartCount}"));
    }
}
