/*
 * Draws the injuries reported by RagdollSkeleton.BoneInjuredEvent. A reported bone starts a
 * routine that records it in the shared damagedBones list, updates the percentage and blinks its
 * image until it stays red. Refreshe redraws everything from that list, when the object is enabled
 * and on the first frame, and is also where the bonus is calculated. For some character editions,
 * RagdollSkeleton.isSkeleton decides whether the outline is visible.
 */
using System.Globalization;

namespace Game;

/// <summary>An outline of the character on the screen. Broken bones turn red in it, and their bonus is added up.</summary>
public sealed class BrokenBoneHud : Component
{
    private const float BlinkTime = 1;

    /// <summary>
    /// Static, so it does not end with the component; OnDestroyed empties it so that the next scene
    /// starts with no broken bones.
    /// </summary>
    private static readonly List<BoneTypes> damagedBones = [];

    public List<BoneHud> bones = [];
    public UiText? damageValueText;

    /// <summary>Text with the bonus for broken bones. Its parent object is shown only when there is a bonus.</summary>
    public UiText? bonusValueText;
    public Color brokenBoneColor = Color.Red;

    public int brokenBoneBonusValue { get; private set; }

    protected override void OnCreated()
    {
        RagdollSkeleton.BoneInjuredEvent += InjuryScript_BoneInjuredEvent;
        QvPluginsBinding.InitializationEvent += QvPluginsBinding_InitializationEvent;
    }

    protected override void OnDestroyed()
    {
        RagdollSkeleton.BoneInjuredEvent -= InjuryScript_BoneInjuredEvent;
        QvPluginsBinding.InitializationEvent -= QvPluginsBinding_InitializationEvent;
        damagedBones.Clear();
    }

    protected override void OnFirstFrame()
    {
        Refreshe();
        ShowWithSkeleton();
    }

    protected override void OnEnabled()
    {
        QvPluginsBinding_InitializationEvent();
        Refreshe();
    }

    private void ShowWithSkeleton()
    {
        if (CharacterEditions.OutlineNeedsSkeleton.HasCurrent)
            Object.SetActive(RagdollSkeleton.isSkeleton);
    }

    public void QvPluginsBinding_InitializationEvent()
    {
        // Does nothing before the binding exists, which is why OnEnabled can call it without
        // waiting for the event.
        if (!CharacterEditions.SkeletonHiddenInReview.HasCurrent || QvPluginsBinding.Instance is null)
            return;
        RagdollSkeleton.isSkeleton = !QvPluginsBinding.isInReview;
        Object.SetActive(RagdollSkeleton.isSkeleton);
    }

    public void Refreshe()
    {
        foreach (var bone in bones)
            SetColor(bone, damagedBones.Contains(bone.boneType) ? brokenBoneColor : Color.White);
        ShowDamage();
        ShowBonus();
    }

    private static void SetColor(BoneHud bone, Color color)
    {
        bone.image.OrNone()?.Color = color;
    }

    private void ShowDamage()
    {
        if (damageValueText == null || bones.Count == 0)
            return;
        // The cast drops the fraction: 3 broken bones out of 11 give 27.27, shown as 27%. The
        // check above prevents a division by zero.
        var percent = (int)((float)damagedBones.Count / bones.Count * 100);
        damageValueText.Text = percent.ToString(CultureInfo.InvariantCulture) + "%";
        damageValueText.Color = percent != 0 ? brokenBoneColor : Color.White;
    }

    private void ShowBonus()
    {
        if (bonusValueText == null)
            return;
        // Without a car manager or points manager the bonus is 0, which hides the parent object.
        var multiplier = CarParameterManager.Instance?.GetCurrentCoinMultiplier() ?? 0;
        var points = PointsManager.Instance?.currentPoints[(int)PointsType.hit] ?? 0;
        brokenBoneBonusValue = Maths.Round(multiplier * points);
        bonusValueText.Text = "+" + brokenBoneBonusValue.ToString(CultureInfo.InvariantCulture);
        bonusValueText.Object.Parent?.SetActive(brokenBoneBonusValue != 0);
    }

    public void InjuryScript_BoneInjuredEvent(BoneTypes type)
    {
        ShowWithSkeleton();
        // This check comes after ShowWithSkeleton, which may have just changed whether the object
        // is active.
        if (Object.Active && bones.Find(bone => bone.boneType == type) is { } injured)
            StartRoutine(BlinkigCoro(injured));
    }

    /// <summary>Makes a broken bone blink on the screen. Each bone blinks only once per scene.</summary>
    public IEnumerator BlinkigCoro(BoneHud? bone)
    {
        if (bone is null || damagedBones.Contains(bone.boneType))
            yield break;
        // Recorded before the first wait, so another hit on the same bone during the blinking ends
        // at the check above.
        damagedBones.Add(bone.boneType);
        ShowDamage();
        for (var left = BlinkTime; left > 0 && !GameManager.win;)
        {
            var interval = RagdollSkeleton.BlinkInterval(left);
            SetColor(bone, brokenBoneColor);
            yield return Wait.RealSeconds(1.3f * interval);
            if (GameManager.win)
                break;
            SetColor(bone, Color.White);
            yield return Wait.RealSeconds(interval);
            left -= 2.2f * interval;
        }
        // Reached both when the time runs out and when the game is won, so the bone ends up red
        // either way.
        SetColor(bone, brokenBoneColor);
    }

    /// <summary>One bone in the outline of the character on the screen.</summary>
    public sealed class BoneHud
    {
        public Image? image;
        public BoneTypes boneType;
    }
}
