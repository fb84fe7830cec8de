using System.Globalization;

namespace GameContent;

/// <summary>Shows below the X-ray figure how many coins the broken bones have earned.</summary>
internal sealed class BoneEarnings : Component
{
    /// <summary>Scale of the X-ray figure. It stays small in its corner, so that it doesn't distract from the character himself.</summary>
    private const float CornerScale = 0.64f;

    private SceneObject _corner = null!;
    private UiText _label = null!;
    private int _coins;

    /// <param name="corner">The corner of the screen with the X-ray figure, hidden until a bone breaks.</param>
    public static void Put(SceneObject panel, SceneObject corner, Place place)
    {
        corner.Transform.LocalScale = default;
        var sum = panel.Add<BoneEarnings>();
        sum._corner = corner;
        sum._label = Sheet.Sum(panel, place, 46);
        sum._label.Object.Parent!.SetActive(false);
    }

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Add;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Add;

    private void Add(BoneTypes bone)
    {
        _corner.Transform.LocalScale = new Vector3(CornerScale);
        // Add the amount that the label above the character shows for this bone.
        _coins += Maths.Round((GameManager.CoinsMultiplier + 1) * BoneReward.CoinsPerBone);
        _label.Text = "+" + _coins.ToString(CultureInfo.InvariantCulture);
        _label.Object.Parent!.SetActive(true);
    }
}
