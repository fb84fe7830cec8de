namespace GameContent;

/// <summary>
/// Makes a screen a little smaller while an ad banner covers the strip below it. The whole screen is scaled, so that its parts keep their
/// relative positions.
/// </summary>
internal sealed class RoomForBanner : Component
{
    private const float BannerHeight = 150;
    private const float ScaleWithBanner = 1 - BannerHeight / Screen.Height;

    protected override void OnCreated()
    {
        QvPluginsBinding.BannerDisplayEvent += MakeRoom;
        QvPluginsBinding.BannerHideEvent += TakeRoom;
        if (BannerMechanism.BannerOnScreen)
            MakeRoom();
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.BannerDisplayEvent -= MakeRoom;
        QvPluginsBinding.BannerHideEvent -= TakeRoom;
    }

    private void MakeRoom() => Fit(ScaleWithBanner, BannerHeight / 2);

    private void TakeRoom() => Fit(1, 0);

    private void Fit(float size, float height)
    {
        Transform.LocalScale = new Vector3(size, size, 1);
        Object.Rect.AnchoredPosition = new Vector2(0, height);
    }
}
