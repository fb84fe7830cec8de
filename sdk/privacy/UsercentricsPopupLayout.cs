/*
 * Numbers the popup layouts for UsercentricsConfigNode, where an unset layout is Default.
 */
namespace Palvane.Privacy;

public enum UsercentricsPopupLayout
{
    Default = 0,
    Sheet = 1,
    BottomPopup = 2,
    CenterPopup = 3,
    Fullscreen = 4,
}
