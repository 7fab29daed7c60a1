/*
 * Decides how a colour is pictured: ElementPicture shows EyeShadow as powder, others as a drop.
 */
namespace Wubbix.Progress;

public enum ProtoColorType
{
    Normal = 0,
    EyeShadow = 1,
}
