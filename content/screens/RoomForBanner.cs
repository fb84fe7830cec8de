namespace GameContent;

/// <summary>Lifts a screen above the strip of a banner while there is one.</summary>
internal sealed class RoomForBanner : Component
{
    private const float BannerHeight = 150;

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

    private void MakeRoom() => Place.Fill(new Padding { Bottom = BannerHeight }).ApplyTo(Object.Rect);

    private void TakeRoom() => Place.Fill().ApplyTo(Object.Rect);
}
