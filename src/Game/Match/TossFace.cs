/*
 * Names the faces of a coin; the enum's default is HEAD, not NONE.
 */
namespace Game.Match;

public enum TossFace
{
    HEAD,
    TAIL,
    NONE,
}
